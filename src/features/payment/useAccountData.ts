import { useQuery } from '@tanstack/react-query';
import { useProfile } from '@/api/queries/profile';

/** What a server keeps under an account's number. Without a profile, which tells that number, it cannot be had either. */
export function useAccountData<Data>(name: string, load: (accountId: number) => Promise<Data>) {
  const { profile, hasNoProfile, getUserProfile } = useProfile();
  const accountId = profile?.accountId;
  const { data, isPending, isLoadingError, refetch } = useQuery({
    queryKey: [name, accountId],
    queryFn: () => load(accountId ?? 0),
    enabled: !!accountId,
  });
  return {
    data,
    isPending,
    isLoadingError: isLoadingError || hasNoProfile,
    refetch: () => (accountId ? refetch() : getUserProfile()),
  };
}
