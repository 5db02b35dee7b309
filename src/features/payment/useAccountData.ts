import { useQuery } from '@tanstack/react-query';
import { useAccountNumber } from '@/api/queries/profile';

/** Data that a server keeps under the account's number. Without the profile, which has that number, the query fails. */
export function useAccountData<Data>(name: string, load: (accountId: number) => Promise<Data>) {
  const { accountId, orProfile } = useAccountNumber();
  return orProfile(useQuery({ queryKey: [name, accountId], queryFn: () => load(accountId), enabled: accountId !== 0 }));
}
