import { useCallback, useEffect, useRef } from 'react';
import { isTimeout } from '@/api/envelopes';
import { reloadMyCars } from '@/api/queries/myCars';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';

/** What the calling screen adds to a write. Neither runs once that screen is gone. */
export type Answers<Reply> = {
  onSuccess?: (reply: Reply) => unknown;
  /** In place of the default dialog. */
  onError?: (error: unknown) => unknown;
};

/** Whether the calling component still stands, for what goes on after a wait. */
export function useIsShown() {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return useCallback(() => isShown.current, []);
}

/**
 * Runs one write to its end: the request, what always follows it, then the caller's answer. The promise ends with the
 * last of them and never rejects, so that a button may wait for it.
 */
export function useWriting() {
  const isShown = useIsShown();
  return async <Reply>(
    request: Promise<Reply>,
    follow: (reply: Reply) => unknown,
    { onSuccess, onError }: Answers<Reply> = {},
  ) => {
    let reply: Reply;
    try {
      reply = await request;
    } catch (error) {
      // The server may have done it all the same: the screen must know before it offers another try.
      if (isTimeout(error)) await reloadMyCars().catch(() => {});
      if (onError && isShown()) await onError(error);
      else dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      return;
    }
    await follow(reply);
    if (isShown()) await onSuccess?.(reply);
  };
}
