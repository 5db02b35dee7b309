import { useCallback } from 'react';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { useIsShown } from '@/core/useIsShown';

/** What the calling screen adds to a write. Neither runs once that screen is gone. */
export type Answers<Reply> = {
  onSuccess?: (reply: Reply) => unknown;
  /** In place of the default dialog. */
  onError?: (error: unknown) => unknown;
};

/**
 * Tells the calling screen how a write has ended. The promise ends with its answer and never rejects, so that a button
 * may wait for it.
 */
export function useAnswering() {
  const isShown = useIsShown();
  return useCallback(
    async <Reply>(write: Promise<Reply>, { onSuccess, onError }: Answers<Reply> = {}) => {
      let reply: Reply;
      try {
        reply = await write;
      } catch (error) {
        if (onError && isShown()) await onError(error);
        else dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
        return;
      }
      if (isShown()) await onSuccess?.(reply);
    },
    [isShown],
  );
}
