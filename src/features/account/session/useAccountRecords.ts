import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useProfile } from '@/api/queries/profile';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { account } from '@/api/rest/account';
import { reportAutoWrite } from './person';

/** The signed-in account's profile and settings. Who needs the profile alone takes `useProfile`. */
export function useAccountRecords(isSignedIn: boolean) {
  const records = useProfile();
  const accountId = records.profile?.accountId;
  const notificationSetting = useQuery({
    queryKey: [keys.USER_NOTIFICATION_SETTING],
    queryFn: async () => (await account.getNotificationSetting({ account_id: accountId ?? 0 })).payload ?? null,
    enabled: isSignedIn && !!accountId,
  });
  const userSetting = useQuery({
    queryKey: [keys.USER_SETTING],
    queryFn: async () => (await account.getUserSetting()).payload ?? null,
    enabled: isSignedIn,
  });
  const setting = userSetting.data ?? undefined;

  useEffect(() => {
    if (accountId) reportAutoWrite(setting);
  }, [accountId, setting]);

  return {
    ...records,
    notificationSetting: notificationSetting.data ?? undefined,
    userSetting: setting,
    getNotificationSetting: notificationSetting.refetch,
    getUserSetting: userSetting.refetch,
  };
}
