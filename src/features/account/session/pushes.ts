import { loadProfile } from '@/api/queries/profile';
import { retryUntilAnswered } from '@/api/recovery';
import { account } from '@/api/rest/account';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { retryAfterOutage } from '@/core/retryAfterOutage';
import { lifecycle } from '@/platform/lifecycle';
import { permissions } from '@/platform/permissions';
import { push } from '@/platform/push';

/**
 * Sends the push token of the phone that gets the account's pushes; an empty token ends them. Ignores failures. The
 * account's id is 0 if its profile has not loaded.
 */
export const updateFcmToken = ({ accountId = 0, firebaseToken }: { accountId?: number; firebaseToken: string }) =>
  void account.updateUserFcmToken({ accountId, firebaseToken }).catch(() => {});

/**
 * The push token of a user who has refused notifications at first, once they are allowed: looked for whenever the user
 * comes back to the app, as from the phone's settings or the system's question. Null if it is no longer wanted.
 */
const laterToken = (isWanted: () => boolean) =>
  new Promise<string | null>((resolve) => {
    const unsubscribe = lifecycle.on(async (appState) => {
      if (appState !== 'active') return;
      const isAllowed = isWanted() && (await permissions.check('NOTIFICATIONS').catch(() => '')) === 'granted';
      const token = isAllowed ? await push.token().catch(() => null) : null;
      if (!token && isWanted()) return;
      unsubscribe();
      resolve(token);
    });
  });

/**
 * Registers this phone for the account's pushes; if an outage stops the call, it runs again afterwards. The push token
 * may come late, as the system may be asking the user for permission: after a sign-out it is no longer sent.
 */
export async function registerForPushes(accessToken: string, pushToken: Promise<string | null>) {
  const isWanted = () => state.get(USER_ACCESS_TOKEN) === accessToken;
  const firebaseToken = (await pushToken) ?? (await laterToken(isWanted));
  if (!firebaseToken || !isWanted()) return;
  await retryUntilAnswered(async () => {
    const profile = await loadProfile().catch(() => undefined);
    await account.updateUserFcmToken({ accountId: profile?.accountId ?? 0, firebaseToken });
  }, isWanted);
}

/**
 * Deletes the phone's push token at a sign-out, so that no more pushes arrive even if the server does not learn of the
 * sign-out. The next user gets a new token, which must stay: after an outage the deletion is tried again only while no
 * user is signed in.
 */
export const dropPushToken = (): Promise<void> =>
  push.dropToken().catch(() => {
    retryAfterOutage(() => state.get(USER_ACCESS_TOKEN) === '' && dropPushToken());
  });
