import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { ApiDataEnvelope } from '@/api/envelopes';
import { accountQuery } from '@/api/queries/account';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { account } from '@/api/rest/account';
import type { UserProfile } from '@/api/rest/account.types';
import { settings } from '@/core/settings';
import { reportAutoWrite } from './person';

const wholeAddress = (path?: string | null) => {
  if (!path) return '';
  return path.startsWith('http') ? path : settings.KAVRIN_ASSETS_URL + path;
};

const shownProfile = ({ data }: ApiDataEnvelope<UserProfile>) =>
  data ? { ...data, profileImageUrl: wholeAddress(data.profileImageUrl) } : undefined;

/** The signed-in account as the server holds it. All screens share the cache, and each asks anew when it opens. */
export function useAccountRecords(isSignedIn: boolean) {
  const profile = useQuery({ ...accountQuery.getUserProfile(), enabled: isSignedIn, select: shownProfile });
  const accountId = profile.data?.accountId;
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
    profile: profile.data,
    /** It was asked for and cannot be had: the session may stand all the same. */
    hasNoProfile: profile.isLoadingError || (profile.isSuccess && !profile.data),
    notificationSetting: notificationSetting.data ?? undefined,
    userSetting: setting,
    getUserProfile: profile.refetch,
    getNotificationSetting: notificationSetting.refetch,
    getUserSetting: userSetting.refetch,
  };
}
