import { useAtomValue } from 'jotai';
import { useEffect } from 'react';
import { IS_NOTIFICATION_AUTO_WRITE_ON, IS_SMS_AUTO_WRITE_ON, state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { useUserSetting } from '@/features/account/public';
import { autoEntry } from '@/platform/autoEntry';
import { lifecycle } from '@/platform/lifecycle';
import { followAccount } from './phoneCopy';
import { syncService } from './service';

/** The phone's copy follows the account's setting and the phone's permissions. */
function useFollowedAccount() {
  const { userSetting } = useUserSetting();
  useEffect(() => {
    if (!userSetting) return;
    let isWanted = true;
    const follow = () => void followAccount(userSetting, () => isWanted).catch(() => {});
    follow();
    // Permissions are given and taken in the phone's settings.
    const off = lifecycle.on((now) => now === 'active' && follow());
    return () => {
      isWanted = false;
      off();
    };
  }, [userSetting]);
}

/** The service runs while the user is signed in with a switch on. */
function useService() {
  const token = useAtomValue(USER_ACCESS_TOKEN);
  const isNotificationOn = useAtomValue(IS_NOTIFICATION_AUTO_WRITE_ON);
  const isSmsOn = useAtomValue(IS_SMS_AUTO_WRITE_ON);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the service reads the switches from the store
  useEffect(() => {
    // At the start the stored session has not been taken up yet: it goes on then.
    if (!token) return undefined;
    syncService(token).catch(() => {});
    return () => {
      if (!state.get(USER_ACCESS_TOKEN)) syncService(null).catch(() => {});
    };
  }, [isNotificationOn, isSmsOn, token]);
}

function Following() {
  useFollowedAccount();
  useService();
  return null;
}

/** Automatic entry from the sign-in on, whichever screens are open; mounted once. */
export const AutoEntry = () => (autoEntry.available ? <Following /> : null);
