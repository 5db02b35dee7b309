import { useCallback, useRef, useState } from 'react';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { thisSession } from '@/core/session';
import { usePresence } from '@/core/usePresence';
import { carryOut, isLost, type LostAnswers, type Write } from './write';

/** What the calling screen adds to a write. Neither runs once that screen is gone; a covered one is waited for. */
export type Answers<Reply> = {
  onSuccess?: (reply: Reply) => unknown;
  /** In place of the default dialog. */
  onError?: (error: unknown) => unknown;
};

const same = () => 'same';

/**
 * A write as screens start it. It runs once at a time: what is asked for meanwhile is dropped. The promise never rejects
 * and ends with the answer to the screen, so that a button may wait for it. After another sign-in or a sign-out it ends
 * without a word. With `keyOf`, writes of different keys may run side by side, for lists with a button in each row.
 */
export function useWrite<Input, Reply>(write: Write<Input, Reply>, keyOf: (input: Input) => unknown = same) {
  const { whenHere } = usePresence();
  const [isWriting, setIsWriting] = useState(false);
  const running = useRef(new Set<unknown>());
  const lost = useRef<LostAnswers>(write.lost ?? new Map());
  const latest = useRef({ write, keyOf });
  latest.current = { write, keyOf };

  const start = useCallback(
    async (input: Input, { onSuccess, onError }: Answers<Reply> = {}) => {
      const key = latest.current.keyOf(input);
      if (running.current.has(key)) return;
      running.current.add(key);
      setIsWriting(true);
      const isSameSession = thisSession();
      const wasLost = lost.current.get(key)?.() ?? false;
      lost.current.delete(key);
      try {
        const outcome = await carryOut(latest.current.write, input, wasLost).then(
          (reply) => ({ reply }),
          (error: unknown) => ({ error }),
        );
        if ('error' in outcome && isLost(outcome.error)) lost.current.set(key, isSameSession);
        if (!isSameSession()) return;
        const isHere = await whenHere();
        if (!isSameSession()) return;
        if ('reply' in outcome) {
          if (isHere) await onSuccess?.(outcome.reply);
        } else if (onError && isHere) await onError(outcome.error);
        else dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      } finally {
        running.current.delete(key);
        setIsWriting(running.current.size > 0);
      }
    },
    [whenHere],
  );
  return { write: start, isWriting };
}
