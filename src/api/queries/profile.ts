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
 * The signed-in account's profile. All callers share one cached answer, which loads again when something changes it.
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
    /** The profile has failed to load; the session may still be valid. */
    isProfileError: isLoadingError,
    getUserProfile: refetch,
  };
}

type Reading = { isLoadingError: boolean; refetch: () => Promise<unknown> };

/**
 * For data that a server keeps under the account's number, which only the profile tells. While the number is unknown,
 * `withProfileError` makes a query fail when the profile fails, and its `refetch` loads the profile again.
 */
export function useAccountId() {
  const { profile, isProfileError, getUserProfile } = useProfile();
  const accountId = profile?.accountId ?? 0;
  const withProfileError = <Query extends Reading>(query: Query): Query =>
    accountId ? query : { ...query, isLoadingError: isProfileError, refetch: getUserProfile };
  return { accountId, withProfileError };
}

/** The profile, if the cache has it. */
export const getCachedProfile = () => queryClient.getQueryData(accountQuery.getUserProfile().queryKey)?.data;

/** Waits for the profile; rejects when it cannot be loaded. */
export const loadProfile = async () => (await queryClient.ensureQueryData(accountQuery.getUserProfile())).data;
