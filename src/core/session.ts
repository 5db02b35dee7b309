import { state, USER_ACCESS_TOKEN } from './atoms';

let session = {};
state.sub(USER_ACCESS_TOKEN, () => {
  session = {};
});

/** Tells, whenever it is called, whether the session is still that of this moment: no answer acts for the next one. */
export function thisSession() {
  const asked = session;
  return () => session === asked;
}

/**
 * For work of several steps: hands on what each has brought. Once the session has changed the work ends with an error,
 * for its next step would be taken in the name of whoever is signed in then.
 */
export function stepsOfSession() {
  const isSameSession = thisSession();
  return async <Result>(step: Result) => {
    const result = await step;
    if (!isSameSession()) throw new Error('The session has ended');
    return result;
  };
}
