import { expectSession } from '@/api/clients';
import { kavrinApi } from '@/api/kavrinApi';
import { appStorage } from '@/core/appStorage';
import { inSameSession } from '@/core/session';
import { store } from '@/platform/store';

const hasSession = async () => (await appStorage.getLocalStorageItem('accessToken')) !== null;

/**
 * Turns the refresh token of the app's earlier generation into a session. A user who has signed in since keeps that
 * session, and the old token is dropped. After a failure the old token stays for the next start. Resolves to whether the
 * old token has become a session.
 */
export async function moveLegacySession() {
  const refreshToken = await store.legacyRefreshToken.read();
  if (!refreshToken) return false;
  let isMoved = false;
  if (!(await hasSession())) {
    const { data } = await inSameSession(kavrinApi.auth.getAccessToken(refreshToken));
    expectSession();
    // A sign-in under way stores its token a moment before its session begins.
    isMoved = !(await hasSession());
    if (isMoved) await appStorage.setLocalStorageItem('accessToken', data.accessToken);
  }
  store.legacyRefreshToken.clear().catch(() => {});
  return isMoved;
}
