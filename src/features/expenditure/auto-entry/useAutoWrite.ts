import { useAtomValue } from 'jotai';
import { useRef } from 'react';
import { usePendingInput, useWrite } from '@/api/useWrite';
import { AUTO_WRITE_TYPE, IS_NOTIFICATION_AUTO_WRITE_ON, IS_SMS_AUTO_WRITE_ON, useUser } from '@/core/atoms';
import { useUserSetting } from '@/features/account/public';
import { autoEntry } from '@/platform/autoEntry';
import { getCurrentPermission, openPermissionSetting, requestAutoWritePermission } from './permissions';
import { settingWrite } from './phoneCopy';

/** The setting of automatic entry, with the user's last choice. Several screens can use it at once. */
export function useAutoWrite() {
  const { isSignedIn } = useUser();
  // Each screen that shows the setting loads it again. `AutoEntry` stores the answer on the phone.
  useUserSetting();
  const { write } = useWrite(settingWrite);
  const pendingChoice = usePendingInput(settingWrite);
  const latestChoice = useRef(pendingChoice);
  latestChoice.current = pendingChoice;
  const isNotificationOn = useAtomValue(IS_NOTIFICATION_AUTO_WRITE_ON);
  const isSmsOn = useAtomValue(IS_SMS_AUTO_WRITE_ON);
  const mode = useAtomValue(AUTO_WRITE_TYPE);
  const isUsable = autoEntry.isAvailable && isSignedIn;
  // Only the last waiting choice is sent, so it includes those before it, also those that were made while the caller
  // waited for a permission.
  const change = (changes: typeof pendingChoice) => write({ ...latestChoice.current, ...changes });
  return {
    /** Only Android lets an app read notifications. */
    isCanUseAutoWrite: autoEntry.isAvailable,
    autoWriteOnOffSetting: {
      NOTIFICATION: isUsable && (pendingChoice?.isPushExpenditureAuto ?? isNotificationOn),
      SMS: isUsable && (pendingChoice?.isSmsExpenditureAuto ?? isSmsOn),
    },
    /** A switch that is left out stays as it is. */
    setAutoWriteOnOff: ({ NOTIFICATION, SMS }: { NOTIFICATION?: boolean; SMS?: boolean }) =>
      change({
        ...(NOTIFICATION !== undefined && { isPushExpenditureAuto: NOTIFICATION }),
        ...(SMS !== undefined && { isSmsExpenditureAuto: SMS }),
      }),
    autoWriteTypeSetting: isUsable ? (pendingChoice?.expenditureAutoType ?? mode) : 'AUTO',
    setAutomationType: (expenditureAutoType: 'AUTO' | 'CHECK') => change({ expenditureAutoType }),
    getCurrentPermission,
    requestAutoWritePermission,
    openPermissionSetting,
  };
}
