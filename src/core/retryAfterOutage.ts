import { createEmitter } from '@/platform/emitter';
import type { Unsubscribe } from '@/platform/unsubscribe';

export type PendingRetry = { at: number; again: () => unknown };

/** Failed tries that the app still needs, other than queries. `api/recovery` repeats them. */
export const pendingRetries = new Set<PendingRetry>();
export const retryAdded = createEmitter();

/**
 * For a failed try that is no query: `again` runs once, when the service and the connection are back. If `again` fails
 * too, it has to call `retryAfterOutage` itself. `delay`: milliseconds in which it does not run in any case. Returns a function
 * that cancels the repetition.
 */
export function retryAfterOutage(again: () => unknown, delay = 0): Unsubscribe {
  const failure = { at: Date.now() + delay, again };
  pendingRetries.add(failure);
  retryAdded.emit();
  return () => pendingRetries.delete(failure);
}
