import { createEmitter } from '@/platform/emitter';
import { state, USER_ACCESS_TOKEN } from './atoms';

/** A new object for each session: comparing them shows whether the session has changed. */
let session = {};
let isRenewing = false;
/** Fires when a session ends, and when one begins. */
export const sessionChanged = createEmitter();
state.sub(USER_ACCESS_TOKEN, () => {
  if (isRenewing) return;
  session = {};
  sessionChanged.emit();
});

/** For a new sign-in of the same user: the session and all running work go on with the new token. */
export function renewSession(token: string) {
  isRenewing = true;
  state.set(USER_ACCESS_TOKEN, token);
  isRenewing = false;
}

/** Returns a function that tells whether the session is still the same: late answers must not act for the next user. */
export function createSessionCheck() {
  const asked = session;
  return () => session === asked;
}

/**
 * For work of several steps: passes on each step's result, but throws once the session has changed, because the next
 * step would run in the name of another user.
 */
export function createSessionGuard() {
  const isSameSession = createSessionCheck();
  return async <Result>(step: Result) => {
    const result = await step;
    if (!isSameSession()) throw new Error('The session has ended');
    return result;
  };
}
