import { setAuthorization } from '@/api/clients';
import { appStorage } from '@/core/appStorage';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { createSessionCheck } from '@/core/session';

/** The stored access token; null also when it cannot be read. */
export const storedToken = () => appStorage.getLocalStorageItem<string>('accessToken').catch(() => null);

/**
 * False once the user has signed in or out in this process. It counts from the start, because `index.ts` reads the stored
 * token at once, which runs this module.
 */
const isFirstSession = createSessionCheck();

/**
 * Whether a user is signed in, so that requests can be sent. A process without a screen takes the stored session,
 * unless the user has signed out in this process.
 */
export async function ensureSession() {
  const isSignedIn = () => state.get(USER_ACCESS_TOKEN) !== '';
  if (isSignedIn()) return true;
  const token = await storedToken();
  if (isSignedIn()) return true;
  if (!token || !isFirstSession()) return false;
  setAuthorization(token);
  return true;
}
