import { signal } from '@/platform/signal';
import { state, USER_ACCESS_TOKEN } from './atoms';

let session = {};
let isRenewed = false;
/** Fires when a session ends, and when one begins. */
export const sessionChanged = signal();
state.sub(USER_ACCESS_TOKEN, () => {
  if (isRenewed) return;
  session = {};
  sessionChanged.tell();
});

/** For the same user's new sign-in: the session goes on with the new token, and with it all that is under way. */
export function renewSession(token: string) {
  isRenewed = true;
  state.set(USER_ACCESS_TOKEN, token);
  isRenewed = false;
}

/** Returns a function that tells whether the session is still the same: late answers must not act for the next user. */
export function thisSession() {
  const asked = session;
  return () => session === asked;
}

/**
 * For work of several steps: passes on each step's result, and ends with an error once the session has changed. The
 * next step would run in the name of another user.
 */
export function stepsOfSession() {
  const isSameSession = thisSession();
  return async <Result>(step: Result) => {
    const result = await step;
    if (!isSameSession()) throw new Error('The session has ended');
    return result;
  };
}
