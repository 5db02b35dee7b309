import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useUserSignStatus } from '@/features/account/public';

/** The signed-in account's points. */
export function usePaymentPoint() {
  const { profile } = useUserSignStatus();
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
