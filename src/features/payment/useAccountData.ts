import { useQuery } from '@tanstack/react-query';
import { useAccountId } from '@/api/queries/profile';

/** Data that a server keeps under the account's id. The query fails if the profile, which has that id, cannot load. */
export function useAccountData<Data>(name: string, load: (accountId: number) => Promise<Data>) {
  const { accountId, withProfileError } = useAccountId();
  return withProfileError(
    useQuery({ queryKey: [name, accountId], queryFn: () => load(accountId), enabled: accountId !== 0 }),
  );
}
