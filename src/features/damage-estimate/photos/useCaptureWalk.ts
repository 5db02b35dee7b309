import { useState } from 'react';
import type { Shot } from './capturedParts';

/**
 * The photos that the camera takes: first all of them in order. After the user has closed it, single ones that are
 * tapped in the list.
 */
export function useCaptureWalk(shots: readonly Shot[]) {
  const [next, setNext] = useState<{ shot?: Shot; isSingle: boolean }>({ shot: shots[0], isSingle: false });
  const close = () => setNext({ isSingle: true });
  return {
    shot: next.shot,
    close,
    capture: (shot: Shot) => setNext({ shot, isSingle: true }),
    /** Goes on to the next photo after one was taken. */
    goOn: () => {
      const { shot, isSingle } = next;
      const following = shots[shots.findIndex(({ id, kind }) => id === shot?.id && kind === shot.kind) + 1];
      if (isSingle || !following) close();
      else setNext({ shot: following, isSingle: false });
    },
  };
}
