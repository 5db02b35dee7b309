import { useAtomValue } from 'jotai';
import { useEffect } from 'react';
import type { UserSetting } from '@/api/rest/account.types';
import { useWrite } from '@/api/useWrite';
import { AUTO_WRITE_TYPE, IS_NOTIFICATION_AUTO_WRITE_ON, IS_SMS_AUTO_WRITE_ON } from '@/core/atoms';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { thisSession } from '@/core/session';
import { usePresence } from '@/core/usePresence';
import { useUserSignStatus } from '@/features/account/shared';
import { autoEntry } from '@/platform/autoEntry';
import { lifecycle } from '@/platform/lifecycle';
import { getCurrentPermission, openPermissionSetting, requestAutoWritePermission } from './permissions';
import { followAccount, switchOff, updateUserSetting } from './phoneCopy';
import { syncService } from './service';

/**
 * Whether payments record themselves, and how. The account's setting is the master; the phone keeps a copy for the
 * notices that come while no screen is shown. Any number of screens use it at once.
 */
export function useAutoWrite() {
  const { userAccessToken, userSetting, getUserSetting } = useUserSignStatus();
  const { write } = useWrite(updateUserSetting);
  const { isHere } = usePresence();
  const isNotificationOn = useAtomValue(IS_NOTIFICATION_AUTO_WRITE_ON);
  const isSmsOn = useAtomValue(IS_SMS_AUTO_WRITE_ON);
  const autoWriteTypeSetting = useAtomValue(AUTO_WRITE_TYPE);

  useEffect(() => {
    if (!autoEntry.available || !userAccessToken) return switchOff();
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
  }, [userAccessToken, userSetting]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the service reads the switches from the store
  useEffect(() => {
    syncService(userAccessToken).catch(() => {});
  }, [isNotificationOn, isSmsOn, userAccessToken]);

  const change = async (changes: Partial<UserSetting>) => {
    const isSameSession = thisSession();
    // What could not be read before is asked for once more.
    const setting = userSetting ?? (await getUserSetting()).data;
    if (setting) await write({ setting, changes });
    else if (isSameSession() && isHere()) dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
  };

  return {
    /** Android alone lets an app read notifications. */
    isCanUseAutoWrite: autoEntry.available,
    autoWriteOnOffSetting: { NOTIFICATION: isNotificationOn, SMS: isSmsOn },
    /** What is left out stays as it is. */
    setAutoWriteOnOff: ({ NOTIFICATION, SMS }: { NOTIFICATION?: boolean; SMS?: boolean }) =>
      change({
        ...(NOTIFICATION !== undefined && { isPushExpenditureAuto: NOTIFICATION }),
        ...(SMS !== undefined && { isSmsExpenditureAuto: SMS }),
      }),
    autoWriteTypeSetting,
    setAutomationType: (expenditureAutoType: 'AUTO' | 'CHECK') => change({ expenditureAutoType }),
    getCurrentPermission,
    requestAutoWritePermission,
    openPermissionSetting,
  };
}
