import { thisSession } from '@/core/session';

let latest: object | undefined;

/**
 * A try to sign in, by whatever way. Only the latest one counts, and only until somebody is signed in: the answers to
 * earlier ones end without a word.
 */
export function beginAttempt() {
  const mine = {};
  latest = mine;
  const isSameSession = thisSession();
  return () => latest === mine && isSameSession();
}
