import { useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { useProfile } from '@/api/queries/profile';
import { queryKeyRegistry } from '@/api/queryKeys';

/** The signed-in account's coupons, in the server's order. */
export function usePaymentCoupon() {
  const { profile } = useProfile();
  const accountId = profile?.accountId;
  const { data: couponList, isPending: isCouponListLoading } = useQuery({
    queryKey: [queryKeyRegistry.COUPON_LIST, accountId],
    queryFn: async () => (await kavrinApi.coupon.getCouponList(accountId ?? 0)).payload,
    enabled: !!accountId,
  });
  return { couponList, isCouponListLoading };
}
