import { useState } from 'react';
import type { Shot } from './capturedParts';

/**
 * What the camera is to take: all photos one after the other, and once it has been closed single ones, each from its
 * card.
 */
export function useCaptureWalk(shots: readonly Shot[]) {
  const [next, setNext] = useState<{ shot?: Shot; isSingle: boolean }>({ shot: shots[0], isSingle: false });
  const close = () => setNext({ isSingle: true });
  return {
    shot: next.shot,
    close,
    capture: (shot: Shot) => setNext({ shot, isSingle: true }),
    /** The photo has been taken. */
    goOn: () => {
      const { shot, isSingle } = next;
      const following = shots[shots.findIndex(({ id, kind }) => id === shot?.id && kind === shot.kind) + 1];
      if (isSingle || !following) close();
      else setNext({ shot: following, isSingle: false });
    },
  };
}
