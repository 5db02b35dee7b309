import { useQuery } from '@tanstack/react-query';
import { useUser } from '@/core/atoms';
import { pictureUrl } from '@/core/pictureUrl';
import type { ApiDataEnvelope } from '../envelopes';
import { loadOrKeep, queryClient } from '../queryClient';
import type { UserProfile } from '../rest/account.types';
import { accountQuery } from './account';

const withPictureUrl = ({ data }: ApiDataEnvelope<UserProfile>) => ({
  ...data,
  profileImageUrl: pictureUrl(data.profileImageUrl),
});

/** The signed-in account's profile. All callers share one cached copy, which loads again when a write changes it. */
export function useProfile() {
  const { isSignedIn } = useUser();
  const { data, isLoadingError, refetch } = useQuery({
    ...accountQuery.getUserProfile(),
    enabled: isSignedIn,
    // After a write that no open screen has followed, or whose reload has failed.
    refetchOnMount: ({ state }) => state.isInvalidated,
    select: withPictureUrl,
  });
  return {
    profile: data,
    /** The profile has failed to load; the session may still be valid. */
    isProfileError: isLoadingError,
    getUserProfile: refetch,
  };
}

type ReloadableQuery = { isLoadingError: boolean; refetch: () => Promise<unknown> };

/**
 * For queries that need the account's id, which comes with the profile: `withProfileError(query)`. If the profile
 * cannot be loaded, the query counts as failed too, and its `refetch` loads the profile again.
 */
export function useAccountId() {
  const { profile, isProfileError, getUserProfile } = useProfile();
  const accountId = profile?.accountId ?? 0;
  const withProfileError = <Query extends ReloadableQuery>(query: Query): Query =>
    accountId ? query : { ...query, isLoadingError: isProfileError, refetch: getUserProfile };
  return { accountId, withProfileError };
}

/** The profile, if the cache has it. */
export const getCachedProfile = () => queryClient.getQueryData(accountQuery.getUserProfile().queryKey)?.data;

/**
 * The profile, as up to date as can be; rejects only when it has never been loaded. `maxAge`: milliseconds after which the
 * cached one loads again, because another phone may have changed it.
 */
export const loadProfile = async (maxAge = Number.POSITIVE_INFINITY) =>
  (await loadOrKeep({ ...accountQuery.getUserProfile(), staleTime: maxAge })).data;
