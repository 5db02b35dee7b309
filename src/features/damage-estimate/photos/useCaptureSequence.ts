import { useState } from 'react';
import type { Shot } from './capturedParts';

/**
 * The photo that the camera takes now. At first the camera takes all photos one after the other. Once the user has
 * closed it, it only opens for a single photo that the user taps in the list.
 */
export function useCaptureSequence(shots: readonly Shot[]) {
  const [current, setCurrent] = useState<{ shot?: Shot; isSingle: boolean }>({ shot: shots[0], isSingle: false });
  const closeCamera = () => setCurrent({ isSingle: true });
  return {
    shot: current.shot,
    closeCamera,
    openCamera: (shot: Shot) => setCurrent({ shot, isSingle: true }),
    /** To be called after a photo was taken: goes on to the next one, or closes the camera. */
    captureNext: () => {
      const { shot, isSingle } = current;
      const nextShot = shots[shots.findIndex(({ id, kind }) => id === shot?.id && kind === shot.kind) + 1];
      if (isSingle || !nextShot) closeCamera();
      else setCurrent({ shot: nextShot, isSingle: false });
    },
  };
}
