import { useQuery } from '@tanstack/react-query';
import { useUser } from '@/core/atoms';
import { settings } from '@/core/settings';
import type { ApiDataEnvelope } from '../envelopes';
import { queryClient } from '../queryClient';
import type { UserProfile } from '../rest/account.types';
import { accountQuery } from './account';

const wholeAddress = (path?: string | null) => {
  if (!path) return '';
  return path.startsWith('http') ? path : settings.KAVRIN_ASSETS_URL + path;
};

const shownProfile = ({ data }: ApiDataEnvelope<UserProfile>) => ({
  ...data,
  profileImageUrl: wholeAddress(data.profileImageUrl),
});

/**
 * The signed-in account. All who ask share one answer, which is fetched again after whatever changes it: to know the
 * account's id costs nothing.
 */
export function useProfile() {
  const { isSignedIn } = useUser();
  const { data, isLoadingError, refetch } = useQuery({
    ...accountQuery.getUserProfile(),
    enabled: isSignedIn,
    refetchOnMount: false,
    select: shownProfile,
  });
  return {
    profile: data,
    /** It was asked for and cannot be had: the session may stand all the same. */
    hasNoProfile: isLoadingError,
    getUserProfile: refetch,
  };
}

type Reading = { isLoadingError: boolean; refetch: () => Promise<unknown> };

/** For what a server keeps under the account's number: where the profile, which tells it, cannot be had, nor can that. */
export function useAccountNumber() {
  const { profile, hasNoProfile, getUserProfile } = useProfile();
  const accountId = profile?.accountId ?? 0;
  const orProfile = <Query extends Reading>(query: Query): Query =>
    accountId ? query : { ...query, isLoadingError: hasNoProfile, refetch: getUserProfile };
  return { accountId, orProfile };
}

/** The signed-in account's profile as the cache holds it now. */
export const cachedProfile = () => queryClient.getQueryData(accountQuery.getUserProfile().queryKey)?.data;

/** Waits for the profile while it is still on its way; rejects when it cannot be had. */
export const loadProfile = async () => (await queryClient.ensureQueryData(accountQuery.getUserProfile())).data;
