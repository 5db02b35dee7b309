import { useAtomValue } from 'jotai';
import { useRef } from 'react';
import { useWaiting, useWrite } from '@/api/useWrite';
import { AUTO_WRITE_TYPE, IS_NOTIFICATION_AUTO_WRITE_ON, IS_SMS_AUTO_WRITE_ON, useUser } from '@/core/atoms';
import { useUserSetting } from '@/features/account/public';
import { autoEntry } from '@/platform/autoEntry';
import { getCurrentPermission, openPermissionSetting, requestAutoWritePermission } from './permissions';
import { changingSetting } from './phoneCopy';

/** Whether payments record themselves, and how, with what the user has just chosen. Any number of screens use it at once. */
export function useAutoWrite() {
  const { isSignedIn } = useUser();
  // Each screen that shows the setting asks for it anew; `AutoEntry` takes the answer over.
  useUserSetting();
  const { write } = useWrite(changingSetting);
  const chosen = useWaiting(changingSetting);
  const latest = useRef(chosen);
  latest.current = chosen;
  const isNotificationOn = useAtomValue(IS_NOTIFICATION_AUTO_WRITE_ON);
  const isSmsOn = useAtomValue(IS_SMS_AUTO_WRITE_ON);
  const mode = useAtomValue(AUTO_WRITE_TYPE);
  const isUsable = autoEntry.available && isSignedIn;
  // The last choice is sent in place of those that still wait: it brings theirs along.
  const change = (changes: typeof chosen) => write({ ...latest.current, ...changes });
  return {
    /** Android alone lets an app read notifications. */
    isCanUseAutoWrite: autoEntry.available,
    autoWriteOnOffSetting: {
      NOTIFICATION: isUsable && (chosen?.isPushExpenditureAuto ?? isNotificationOn),
      SMS: isUsable && (chosen?.isSmsExpenditureAuto ?? isSmsOn),
    },
    /** What is left out stays as it is. */
    setAutoWriteOnOff: ({ NOTIFICATION, SMS }: { NOTIFICATION?: boolean; SMS?: boolean }) =>
      change({
        ...(NOTIFICATION !== undefined && { isPushExpenditureAuto: NOTIFICATION }),
        ...(SMS !== undefined && { isSmsExpenditureAuto: SMS }),
      }),
    autoWriteTypeSetting: isUsable ? (chosen?.expenditureAutoType ?? mode) : 'AUTO',
    setAutomationType: (expenditureAutoType: 'AUTO' | 'CHECK') => change({ expenditureAutoType }),
    getCurrentPermission,
    requestAutoWritePermission,
    openPermissionSetting,
  };
}
