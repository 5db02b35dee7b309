import { createEmitter } from '@/platform/emitter';
import { state, USER_ACCESS_TOKEN } from './atoms';

/** A new object for each session: comparing them shows whether the session has changed. */
let session = {};
let isRenewing = false;
/** Fires when a session begins or ends. */
export const sessionChanged = createEmitter();
state.sub(USER_ACCESS_TOKEN, () => {
  if (isRenewing) return;
  session = {};
  sessionChanged.emit();
});

/** For a new sign-in of the same user: the session goes on with the new token, and so do all running calls. */
export function renewSession(token: string) {
  isRenewing = true;
  state.set(USER_ACCESS_TOKEN, token);
  isRenewing = false;
}

/**
 * Returns a function that tells whether the session is still the same: `const isSameSession = createSessionCheck()`. A
 * late reply must not change anything for the next user.
 */
export function createSessionCheck() {
  const sessionAtStart = session;
  return () => session === sessionAtStart;
}

/**
 * For several calls in a row: `const guardSession = createSessionGuard(); const car = await guardSession(loadCar())`.
 * The guard returns the call's result, but throws if the session has changed: the next call would run for another user.
 */
export function createSessionGuard() {
  const isSameSession = createSessionCheck();
  return async <Result>(step: Result) => {
    const result = await step;
    if (!isSameSession()) throw new Error('The session has ended');
    return result;
  };
}

/** The same for a single call: `const car = await inSameSession(loadCar())`. */
export const inSameSession = <Result>(step: Result) => createSessionGuard()(step);
