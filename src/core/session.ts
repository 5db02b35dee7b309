import { state, USER_ACCESS_TOKEN } from './atoms';

let session = {};
state.sub(USER_ACCESS_TOKEN, () => {
  session = {};
});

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
