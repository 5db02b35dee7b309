import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { useProfile } from '@/api/queries/profile';
import { queryKeyRegistry } from '@/api/queryKeys';

/** The signed-in account's points. */
export function usePaymentPoint() {
  const { profile } = useProfile();
  const accountId = profile?.accountId;
  const { data: totalPoint, isPending: isTotalPointLoading } = useQuery({
    queryKey: [queryKeyRegistry.CURRENT_POINT, accountId],
    queryFn: async () => (await kavrinApi.point.getPoint(accountId ?? 0)).payload.amount,
    enabled: !!accountId,
  });
  return {
    /** Absent until it has been loaded, also after a failure: nobody must take that for 0. */
    totalPoint,
    /** Also true while nobody is signed in. */
    isTotalPointLoading,
  };
}
