import { setAuthorization } from '@/api/clients';
import { appStorage } from '@/core/appStorage';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { thisSession } from '@/core/session';

/** An entry that cannot be read counts as none. */
export const storedToken = () => appStorage.getLocalStorageItem<string>('accessToken').catch(() => null);

const isAsStarted = thisSession();

/**
 * Whether requests go out in somebody's name. A process that has not shown a screen yet takes up the stored session for
 * them; whoever has signed out in it stays so.
 */
export async function takeUpSession() {
  const isSignedIn = () => state.get(USER_ACCESS_TOKEN) !== '';
  if (isSignedIn()) return true;
  const token = await storedToken();
  if (isSignedIn()) return true;
  if (!token || !isAsStarted()) return false;
  setAuthorization(token);
  return true;
}
