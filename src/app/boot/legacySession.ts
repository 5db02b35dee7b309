import { kavrinApi } from '@/api/kavrinApi';
import { appStorage } from '@/core/appStorage';
import { stepsOfSession } from '@/core/session';
import { store } from '@/platform/store';

const hasSession = async () => (await appStorage.getLocalStorageItem('accessToken')) !== null;

/**
 * Turns the refresh token that the app's earlier generation left into a session. Whoever has signed in since keeps
 * theirs: the old token is dropped then. After a failure it stays for the next start.
 */
export async function moveLegacySession() {
  const refreshToken = await store.legacyRefreshToken.read();
  if (!refreshToken) return;
  if (!(await hasSession())) {
    const step = stepsOfSession();
    const { data } = await step(kavrinApi.auth.getAccessToken(refreshToken));
    if (!(await hasSession())) await appStorage.setLocalStorageItem('accessToken', data.accessToken);
  }
  store.legacyRefreshToken.clear().catch(() => {});
}
