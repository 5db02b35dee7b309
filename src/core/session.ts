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
