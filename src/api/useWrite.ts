import { useCallback, useRef, useState } from 'react';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { thisSession } from '@/core/session';
import { usePresence } from '@/core/usePresence';
import { carryOut, isLost, type Write } from './write';

/** What the calling screen adds to a write. Neither runs once that screen is gone; a covered one is waited for. */
export type Answers<Reply> = {
  onSuccess?: (reply: Reply) => unknown;
  /** In place of the default dialog. */
  onError?: (error: unknown) => unknown;
};

/**
 * A write as screens start it. It runs once at a time: what is asked for meanwhile is dropped. The promise never rejects
 * and ends with the answer to the screen, so that a button may wait for it. After another sign-in or a sign-out it ends
 * without a word.
 */
export function useWrite<Input, Reply>(write: Write<Input, Reply>) {
  const { whenHere } = usePresence();
  const [isWriting, setIsWriting] = useState(false);
  const isRunning = useRef(false);
  const wasLost = useRef(false);
  const latest = useRef(write);
  latest.current = write;

  const start = useCallback(
    async (input: Input, { onSuccess, onError }: Answers<Reply> = {}) => {
      if (isRunning.current) return;
      isRunning.current = true;
      setIsWriting(true);
      const isSameSession = thisSession();
      try {
        const outcome = await carryOut(latest.current, input, wasLost.current).then(
          (reply) => ({ reply }),
          (error: unknown) => ({ error }),
        );
        wasLost.current = 'error' in outcome && isLost(outcome.error);
        if (!isSameSession()) return;
        const isHere = await whenHere();
        if (!isSameSession()) return;
        if ('reply' in outcome) {
          if (isHere) await onSuccess?.(outcome.reply);
        } else if (onError && isHere) await onError(outcome.error);
        else dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      } finally {
        isRunning.current = false;
        setIsWriting(false);
      }
    },
    [whenHere],
  );
  return { write: start, isWriting };
}
