import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { loadProfile, useProfile } from '@/api/queries/profile';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { account } from '@/api/rest/account';
import { useUser } from '@/core/atoms';
import { reportAutoWrite } from './identifyUser';

/** The account's switches for notifications; null where the server has none yet. */
export function useNotificationSetting() {
  const { isSignedIn } = useUser();
  return useQuery({
    queryKey: [keys.USER_NOTIFICATION_SETTING],
    queryFn: async () => {
      const { accountId: account_id } = await loadProfile();
      return (await account.getNotificationSetting({ account_id })).payload ?? null;
    },
    enabled: isSignedIn,
  });
}

/** The account's setting of automatic entry: whether and how payments become expenses. The trackers are told too. */
export function useUserSetting() {
  const { isSignedIn } = useUser();
  const accountId = useProfile().profile?.accountId;
  const userSetting = useQuery({
    queryKey: [keys.USER_SETTING],
    queryFn: async () => (await account.getUserSetting()).payload ?? null,
    enabled: isSignedIn,
  });
  const setting = userSetting.data ?? undefined;

  useEffect(() => {
    // The trackers learn who the user is when the profile has loaded.
    if (accountId) reportAutoWrite(setting);
  }, [accountId, setting]);

  return { userSetting: setting, getUserSetting: userSetting.refetch };
}
