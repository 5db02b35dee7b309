import { useCallback, useRef, useState } from 'react';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { createSessionCheck } from '@/core/session';
import { useScreenStatus } from '@/core/useScreenStatus';
import { recordKeyOf, runWrite, type WithRecordKey, type Write } from './write';
import { REPLACED, useLastInput } from './writeQueue';

/**
 * The screen's own steps after a write. They run only if the component that called `useWrite` is still mounted, so a
 * row that may disappear from its list leaves the write to the screen. While another screen covers this one, they wait.
 */
export type WriteCallbacks<Reply> = {
  onSuccess?: (reply: Reply) => unknown;
  /** Called in place of `onSuccess` once the screen is closed: for a success that shows nowhere else. */
  onLateSuccess?: (reply: Reply) => unknown;
  /** Called in place of the default dialog. */
  onError?: (error: unknown) => unknown;
};

/**
 * The input that is being sent for a record, to be shown at once in place of the server's value. `about`: any input for
 * the record, if the write has several records.
 */
export const usePendingInput = <Input>(write: WithRecordKey<Input>, about?: Input) =>
  useLastInput(about === undefined ? write : recordKeyOf(write, about)) as Input | undefined;

/**
 * A write, as screens start it. Its promise never rejects and ends after `onSuccess` or `onError`, so that a button may
 * wait for it. Until then, further input for the same record is dropped, unless the write takes `choices`. When the
 * user signs out or in, the write ends silently.
 */
export function useWrite<Input, Reply>(write: Write<Input, Reply>) {
  const { whenOnTop, isUnmounted } = useScreenStatus();
  const [isFirstSession] = useState(createSessionCheck);
  /** The records that this component is writing. */
  const own = useRef(new Set<unknown>());
  const [isOwn, setIsOwn] = useState(false);
  const isElsewhere = usePendingInput(write) !== undefined;
  const latest = useRef(write);
  latest.current = write;

  const start = useCallback(
    async (input: Input, { onSuccess, onLateSuccess, onError }: WriteCallbacks<Reply> = {}) => {
      // The screen may have waited for something until another user was signed in.
      if (isUnmounted() && !isFirstSession()) return;
      const { current } = latest;
      // With `choices` no input is dropped: a new object is never in the set.
      const record = current.queue ? {} : recordKeyOf(current, input);
      if (own.current.has(record)) return;
      own.current.add(record);
      setIsOwn(true);
      const isSameSession = createSessionCheck();
      try {
        const outcome = await runWrite(current, input).then(
          (reply) => ({ reply }),
          (error: unknown) => ({ error }),
        );
        if (!isSameSession() || ('error' in outcome && outcome.error === REPLACED)) return;
        const isOnTop = await whenOnTop();
        if (!isSameSession()) return;
        if ('reply' in outcome) {
          await (isOnTop ? onSuccess : onLateSuccess)?.(outcome.reply);
        } else if (onError && isOnTop) await onError(outcome.error);
        else dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      } finally {
        own.current.delete(record);
        setIsOwn(own.current.size > 0);
      }
    },
    [whenOnTop, isUnmounted, isFirstSession],
  );
  return { write: start, isWriting: isOwn || isElsewhere };
}
