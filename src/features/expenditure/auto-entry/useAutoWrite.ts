import { useAtomValue } from 'jotai';
import { useEffect, useRef } from 'react';
import type { UserSetting } from '@/api/rest/account.types';
import { AUTO_WRITE_TYPE, IS_NOTIFICATION_AUTO_WRITE_ON, IS_SMS_AUTO_WRITE_ON, state } from '@/core/atoms';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { useUserSignStatus } from '@/features/account/shared';
import { autoEntry } from '@/platform/autoEntry';
import { lifecycle } from '@/platform/lifecycle';
import { getCurrentPermission, heldPermission, openPermissionSetting, requestAutoWritePermission } from './permissions';
import { syncService } from './service';

type Setting = Omit<UserSetting, 'id'>;

const OFF: Setting = { isPushExpenditureAuto: false, isSmsExpenditureAuto: false };

function keepOnPhone({ isPushExpenditureAuto, isSmsExpenditureAuto, expenditureAutoType }: Setting) {
  state.set(IS_NOTIFICATION_AUTO_WRITE_ON, isPushExpenditureAuto);
  state.set(IS_SMS_AUTO_WRITE_ON, isSmsExpenditureAuto);
  state.set(AUTO_WRITE_TYPE, expenditureAutoType ?? 'AUTO');
}

/** A switch that lacks its permissions is off on this phone alone. */
async function allowed(setting: UserSetting) {
  const { isPushExpenditureAuto: push, isSmsExpenditureAuto: sms } = setting;
  const { NOTIFICATION, READ_NOTIFICATION, READ_SMS } = await heldPermission();
  return {
    ...setting,
    isPushExpenditureAuto: push && NOTIFICATION && READ_NOTIFICATION,
    isSmsExpenditureAuto: sms && NOTIFICATION && READ_SMS,
  };
}

/**
 * Whether payments record themselves, and how. The account's setting is the master; the phone keeps a copy for the
 * notices that come while no screen is shown. Any number of screens use it at once.
 */
export function useAutoWrite() {
  const { userAccessToken, userSetting, updateUserSetting } = useUserSignStatus();
  const isNotificationOn = useAtomValue(IS_NOTIFICATION_AUTO_WRITE_ON);
  const isSmsOn = useAtomValue(IS_SMS_AUTO_WRITE_ON);
  const autoWriteTypeSetting = useAtomValue(AUTO_WRITE_TYPE);
  const isChanging = useRef(false);

  useEffect(() => {
    if (!autoEntry.available || !userAccessToken) return keepOnPhone(OFF);
    if (!userSetting) return;
    let isWanted = true;
    const follow = () =>
      allowed(userSetting).then(
        (setting) => isWanted && !isChanging.current && keepOnPhone(setting),
        () => {},
      );
    void follow();
    // Permissions are given and taken in the phone's settings.
    const off = lifecycle.on((now) => void (now === 'active' && follow()));
    return () => {
      isWanted = false;
      off();
    };
  }, [userAccessToken, userSetting]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the service reads the switches from the store
  useEffect(() => {
    syncService(userAccessToken).catch(() => {});
  }, [isNotificationOn, isSmsOn, userAccessToken]);

  /** Shows at once, and goes back when the server does not take it. */
  const change = async (changes: Partial<UserSetting>) => {
    if (!userSetting || isChanging.current) return;
    isChanging.current = true;
    const before = {
      isPushExpenditureAuto: isNotificationOn,
      isSmsExpenditureAuto: isSmsOn,
      expenditureAutoType: autoWriteTypeSetting,
    };
    keepOnPhone({ ...before, ...changes });
    const expenditureAutoType = userSetting.expenditureAutoType ?? 'AUTO';
    await updateUserSetting(
      { ...userSetting, expenditureAutoType, ...changes },
      {
        onError: () => {
          keepOnPhone(before);
          dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
        },
      },
    );
    isChanging.current = false;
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
