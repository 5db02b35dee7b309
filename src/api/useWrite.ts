import { useCallback, useRef, useState } from 'react';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { thisSession } from '@/core/session';
import { usePresence } from '@/core/usePresence';
import { REPLACED, useLastInput } from './turns';
import { carryOut, type Recorded, recordOf, type Write } from './write';

/** What the calling screen adds to a write. Neither runs once that screen is gone; a covered one is waited for. */
export type Answers<Reply> = {
  onSuccess?: (reply: Reply) => unknown;
  /** In place of the default dialog. */
  onError?: (error: unknown) => unknown;
};

/** What is on its way for a record, in the words of its write: shown at once in place of what the server had. */
export const useWaiting = <Input>(write: Recorded<Input>, about?: Input) =>
  useLastInput(about === undefined ? write : recordOf(write, about)) as Input | undefined;

/**
 * A write as screens start it. The promise never rejects and ends with the answer to the screen, so that a button may
 * wait for it. Further input for the same record is dropped meanwhile, unless the write takes `choices`. After another
 * sign-in or a sign-out the write ends without a word.
 */
export function useWrite<Input, Reply>(write: Write<Input, Reply>) {
  const { whenHere } = usePresence();
  const own = useRef(new Set<unknown>());
  const [isOwn, setIsOwn] = useState(false);
  const isElsewhere = useWaiting(write) !== undefined;
  const latest = useRef(write);
  latest.current = write;

  const start = useCallback(
    async (input: Input, { onSuccess, onError }: Answers<Reply> = {}) => {
      const { current } = latest;
      const press = current.choices ? {} : recordOf(current, input);
      if (own.current.has(press)) return;
      own.current.add(press);
      setIsOwn(true);
      const isSameSession = thisSession();
      try {
        const outcome = await carryOut(current, input).then(
          (reply) => ({ reply }),
          (error: unknown) => ({ error }),
        );
        if (!isSameSession() || ('error' in outcome && outcome.error === REPLACED)) return;
        const isHere = await whenHere();
        if (!isSameSession()) return;
        if ('reply' in outcome) {
          if (isHere) await onSuccess?.(outcome.reply);
        } else if (onError && isHere) await onError(outcome.error);
        else dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      } finally {
        own.current.delete(press);
        setIsOwn(own.current.size > 0);
      }
    },
    [whenHere],
  );
  return { write: start, isWriting: isOwn || isElsewhere };
}
