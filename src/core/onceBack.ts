import type { Off } from '@/platform/off';
import { signal } from '@/platform/signal';

export type Failure = { at: number; again: () => unknown };

/** What has failed and is still wanted, queries apart; `api/recovery` sees to it. */
export const failures = new Set<Failure>();
export const failed = signal();

/**
 * For whatever is no query: it has failed, is still wanted, and this is how to try again once the service and the
 * connection are back. That happens once; a try that fails says so anew. Returns what takes it back.
 */
export function onceBack(again: () => unknown): Off {
  const failure = { at: Date.now(), again };
  failures.add(failure);
  failed.tell();
  return () => failures.delete(failure);
}
