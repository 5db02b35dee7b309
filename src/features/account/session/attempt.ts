import { createSessionCheck } from '@/core/session';

let latestAttempt: object | undefined;

/**
 * Called when the user tries to sign in, in any way. The returned function tells whether this try is still the latest
 * one and no session has begun since: otherwise its answer is ignored.
 */
export function beginAttempt() {
  const thisAttempt = {};
  latestAttempt = thisAttempt;
  const isSameSession = createSessionCheck();
  return () => latestAttempt === thisAttempt && isSameSession();
}
