import { loadProfile } from '@/api/queries/profile';
import { atLast } from '@/api/recovery';
import { account } from '@/api/rest/account';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { onceBack } from '@/core/onceBack';
import { push } from '@/platform/push';

/** Where the account's pushes go; an empty token ends them. Nobody waits for it, and nobody has to know. */
export const updateFcmToken = ({ accountId = 0, firebaseToken }: { accountId?: number; firebaseToken: string }) =>
  void account.updateUserFcmToken({ accountId, firebaseToken }).catch(() => {});

/**
 * Has the account's pushes sent to this phone, after an outage if need be. Nobody waits for the push token: the system may
 * still be asking whether they are welcome, and a user who has signed out by then gets none.
 */
export async function welcomePushes(accessToken: string, pushToken: Promise<string | null>) {
  const firebaseToken = await pushToken;
  const isWanted = () => state.get(USER_ACCESS_TOKEN) === accessToken;
  if (!firebaseToken || !isWanted()) return;
  await atLast(async () => {
    const profile = await loadProfile().catch(() => undefined);
    await account.updateUserFcmToken({ accountId: profile?.accountId ?? 0, firebaseToken });
  }, isWanted);
}

/**
 * Ends the phone's address for pushes with the session. The server may not have heard of the sign-out: what it still sends
 * to the old address is lost, and the next user has another one.
 */
export async function dropPushToken() {
  const drop = () =>
    push.dropToken().then(
      () => true,
      () => false,
    );
  if (!(await drop())) onceBack(drop);
}
