import { useCallback, useRef, useState } from 'react';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { createSessionCheck } from '@/core/session';
import { useScreenStatus } from '@/core/useScreenStatus';
import { hasLedToSignIn } from './refusedSession';
import { runWrite, type Write } from './write';
import { REPLACED, recordKeyOf, useLastInput, type WithRecordKey } from './writeQueue';

/**
 * What the screen does after a write. The callbacks run only while the component that called `useWrite` is mounted: for
 * a row that may disappear from its list, call `useWrite` in the screen. While another screen covers this one, they
 * wait.
 */
export type WriteCallbacks<Reply> = {
  onSuccess?: (reply: Reply) => unknown;
  /** Called instead of `onSuccess` when the screen is closed already: for a success that the user sees nowhere else. */
  onLateSuccess?: (reply: Reply) => unknown;
  /** Called instead of showing the default error dialog. */
  onError?: (error: unknown) => unknown;
};

/**
 * The input that is being sent for a record: a screen shows it at once, instead of the server's old value. If the write
 * has a `recordKey`, pass any input for the record as `sampleInput`.
 */
export const usePendingInput = <Input>(write: WithRecordKey<Input>, sampleInput?: Input) =>
  useLastInput(sampleInput === undefined ? write : recordKeyOf(write, sampleInput)) as Input | undefined;

/**
 * For screens: `write(input, callbacks)` runs the write. Its promise never rejects and ends after `onSuccess` or
 * `onError`, so that a button may wait for it. Until then, further input for the same record is dropped, unless the
 * write has a `queue`. When the user signs out or in, the write ends without a callback, and also when the session has run
 * out: then only the sign-in sheet shows. `wasLost`: as in `runWrite`.
 */
export function useWrite<Input, Reply>(write: Write<Input, Reply>) {
  const { whenOnTop, isUnmounted } = useScreenStatus();
  const [isSessionOfMount] = useState(createSessionCheck);
  /** The keys of the records that this component is writing. */
  const runningKeys = useRef(new Set<unknown>());
  const [isWritingHere, setIsWritingHere] = useState(false);
  /** Always false for a write with a `recordKey`: `usePendingInput` would have to know the record. */
  const isWritingElsewhere = usePendingInput(write) !== undefined;
  const latestWrite = useRef(write);
  latestWrite.current = write;

  const start = useCallback(
    async (input: Input, { onSuccess, onLateSuccess, onError }: WriteCallbacks<Reply> = {}, wasLost = false) => {
      // A closed screen may have waited for something until another user was signed in. An open one is the present
      // user's, who may have signed in on it.
      if (isUnmounted() && !isSessionOfMount()) return;
      const { current } = latestWrite;
      // With a `queue` no input is dropped: a new object is never in the set.
      const recordKey = current.queue ? {} : recordKeyOf(current, input);
      if (runningKeys.current.has(recordKey)) return;
      runningKeys.current.add(recordKey);
      setIsWritingHere(true);
      const isSameSession = createSessionCheck();
      try {
        const outcome = await runWrite(current, input, wasLost).then(
          (reply) => ({ reply }),
          (error: unknown) => ({ error }),
        );
        if (!isSameSession() || ('error' in outcome && outcome.error === REPLACED)) return;
        if ('error' in outcome && (await hasLedToSignIn(outcome.error))) return;
        const isOnTop = await whenOnTop();
        if (!isSameSession()) return;
        if ('reply' in outcome) {
          await (isOnTop ? onSuccess : onLateSuccess)?.(outcome.reply);
        } else if (onError && isOnTop) await onError(outcome.error);
        else dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      } finally {
        runningKeys.current.delete(recordKey);
        setIsWritingHere(runningKeys.current.size > 0);
      }
    },
    [whenOnTop, isUnmounted, isSessionOfMount],
  );
  return { write: start, isWriting: isWritingHere || isWritingElsewhere };
}
