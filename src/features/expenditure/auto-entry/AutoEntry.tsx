import { useQuery } from '@tanstack/react-query';
import { useAtomValue } from 'jotai';
import { useEffect } from 'react';
import { myCarsQuery } from '@/api/queries/myCars';
import {
  IS_APP_BOOTED,
  IS_NOTIFICATION_AUTO_WRITE_ON,
  IS_SMS_AUTO_WRITE_ON,
  state,
  USER_ACCESS_TOKEN,
} from '@/core/atoms';
import { useUserSetting } from '@/features/account/public';
import { autoEntry } from '@/platform/autoEntry';
import { lifecycle } from '@/platform/lifecycle';
import { syncWithAccount } from './phoneCopy';
import { syncService } from './service';

/**
 * Keeps the phone's copy of the setting up to date with the account and the phone's permissions, and the app connected
 * with the notices.
 */
function useSettingSync() {
  const { userSetting } = useUserSetting();
  useEffect(() => {
    if (!userSetting) return;
    let isCurrent = true;
    const sync = () =>
      void syncWithAccount(userSetting, () => isCurrent)
        .then(autoEntry.reconnectListener)
        .catch(() => {});
    sync();
    // The user may have changed the permissions in the phone's settings.
    const unsubscribe = lifecycle.on((appState) => appState === 'active' && sync());
    return () => {
      isCurrent = false;
      unsubscribe();
    };
  }, [userSetting]);
}

/** Runs the service while the user is signed in, has a car and a switch is on. */
function useForegroundService() {
  const { data: cars } = useQuery({ ...myCarsQuery, enabled: false });
  const hasCar = cars && cars.length > 0;
  const token = useAtomValue(USER_ACCESS_TOKEN);
  const isNotificationOn = useAtomValue(IS_NOTIFICATION_AUTO_WRITE_ON);
  const isSmsOn = useAtomValue(IS_SMS_AUTO_WRITE_ON);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the service reads the switches from the store
  useEffect(() => {
    // At the app's start the stored session has not been read yet: the service must not stop meanwhile.
    if (!token) return undefined;
    syncService(token, hasCar).catch(() => {});
    return () => {
      if (!state.get(USER_ACCESS_TOKEN)) syncService(null).catch(() => {});
    };
  }, [hasCar, isNotificationOn, isSmsOn, token]);
}

function AutoEntryEffects() {
  useSettingSync();
  useForegroundService();
  return null;
}

/** Keeps automatic entry running on all screens while the user is signed in. Mounted once; starts with the tabs. */
export function AutoEntry() {
  const isBooted = useAtomValue(IS_APP_BOOTED);
  return autoEntry.isAvailable && isBooted ? <AutoEntryEffects /> : null;
}
