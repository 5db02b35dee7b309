import { useCallback } from 'react';
import { useIsShown } from '../useIsShown';
import { tellNetworkError } from './refusal';

type Answers<Reply> = { onSuccess?: (reply: Reply) => unknown; onError?: (error: unknown) => unknown };

/**
 * A write as screens start it. It never rejects; the promise ends when all that follows is done, so that a button can
 * wait for it. The answers are called only while the screen stands. A failure that nobody answers is told by a dialog.
 */
export function useWrite<Input, Reply>(write: (input: Input) => Promise<Reply>) {
  const isShown = useIsShown();
  return useCallback(
    async (input: Input, { onSuccess, onError }: Answers<Reply> = {}) => {
      let reply: Reply;
      try {
        reply = await write(input);
      } catch (error) {
        if (onError && isShown()) await onError(error);
        else tellNetworkError();
        return;
      }
      if (isShown()) await onSuccess?.(reply);
    },
    [write, isShown],
  );
}
