import { createEmitter } from '@/platform/emitter';
import type { Unsubscribe } from '@/platform/unsubscribe';

export type PendingRetry = {
  failedAt: number;
  /** Milliseconds after the failure in which the call is not tried again. */
  minDelay?: number;
  retry: () => unknown;
};

/** Failed calls to try again after an outage, other than queries. `api/recovery` runs them. */
export const pendingRetries = new Set<PendingRetry>();
export const retryAdded = createEmitter();

/**
 * For a failed call that is no query: `retry` runs once, when the service and the connection are back, but not before
 * `minDelay` milliseconds are over. If `retry` fails too, it has to call `retryAfterOutage` itself. Returns a function
 * that cancels the retry.
 */
export function retryAfterOutage(retry: () => unknown, minDelay = 0): Unsubscribe {
  const pendingRetry = { failedAt: Date.now(), minDelay, retry };
  pendingRetries.add(pendingRetry);
  retryAdded.emit();
  return () => pendingRetries.delete(pendingRetry);
}
