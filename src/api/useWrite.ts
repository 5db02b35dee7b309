import { useCallback, useRef, useState } from 'react';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { thisSession } from '@/core/session';
import { usePresence } from '@/core/usePresence';
import { REPLACED, useLastInput } from './turns';
import { carryOut, type Recorded, recordOf, type Write } from './write';

/**
 * The screen's own steps after a write. They do not run once the component that called `useWrite` is gone, so a list's
 * row that vanishes at once leaves the write to its screen. A covered screen is waited for.
 */
export type Answers<Reply> = {
  onSuccess?: (reply: Reply) => unknown;
  /** Called in place of `onSuccess` once the screen is closed: for a success that shows nowhere else. */
  onLateSuccess?: (reply: Reply) => unknown;
  /** Called in place of the default dialog. */
  onError?: (error: unknown) => unknown;
};

/** The input on its way for a record, to be shown at once in place of the server's value. */
export const useWaiting = <Input>(write: Recorded<Input>, about?: Input) =>
  useLastInput(about === undefined ? write : recordOf(write, about)) as Input | undefined;

/**
 * A write, as screens start it. Its promise never rejects and ends after `onSuccess` or `onError`, so that a button may
 * wait for it. Meanwhile further input for the same record is dropped, unless the write takes `choices`. When the user
 * signs out or in, the write ends silently.
 */
export function useWrite<Input, Reply>(write: Write<Input, Reply>) {
  const { whenHere } = usePresence();
  const own = useRef(new Set<unknown>());
  const [isOwn, setIsOwn] = useState(false);
  const isElsewhere = useWaiting(write) !== undefined;
  const latest = useRef(write);
  latest.current = write;

  const start = useCallback(
    async (input: Input, { onSuccess, onLateSuccess, onError }: Answers<Reply> = {}) => {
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
          await (isHere ? onSuccess : onLateSuccess)?.(outcome.reply);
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
