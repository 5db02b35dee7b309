import type { Off } from '@/platform/off';
import { signal } from '@/platform/signal';

export type Failure = { at: number; again: () => unknown };

/** Failed tries that the app still needs, other than queries. `api/recovery` repeats them. */
export const failures = new Set<Failure>();
export const failed = signal();

/**
 * For a failed try that is no query: `again` runs once, when the service and the connection are back. If `again` fails
 * too, it has to call `onceBack` itself. `delay`: milliseconds in which it does not run in any case. Returns a function
 * that cancels the repetition.
 */
export function onceBack(again: () => unknown, delay = 0): Off {
  const failure = { at: Date.now() + delay, again };
  failures.add(failure);
  failed.tell();
  return () => failures.delete(failure);
}
