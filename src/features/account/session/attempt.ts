import { createSessionCheck } from '@/core/session';

let latest: object | undefined;

/**
 * Called when the user tries to sign in, in any way. The returned function tells whether this try is still the latest
 * one and no session has begun since: otherwise its answer is ignored.
 */
export function beginAttempt() {
  const mine = {};
  latest = mine;
  const isSameSession = createSessionCheck();
  return () => latest === mine && isSameSession();
}
