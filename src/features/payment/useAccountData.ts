import { useQuery } from '@tanstack/react-query';
import { useAccountNumber } from '@/api/queries/profile';

/** What a server keeps under an account's number. Without a profile, which tells that number, it cannot be had either. */
export function useAccountData<Data>(name: string, load: (accountId: number) => Promise<Data>) {
  const { accountId, orProfile } = useAccountNumber();
  return orProfile(useQuery({ queryKey: [name, accountId], queryFn: () => load(accountId), enabled: accountId !== 0 }));
}
