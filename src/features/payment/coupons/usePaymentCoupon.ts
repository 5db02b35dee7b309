import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useAccountData } from '../useAccountData';

/** The signed-in account's coupons, in the server's order. */
export function usePaymentCoupon() {
  const couponQuery = useAccountData(
    queryKeyRegistry.COUPON_LIST,
    async (id) => (await kavrinApi.coupon.getCouponList(id)).payload,
  );
  return { couponList: couponQuery.data, isCouponListLoading: couponQuery.isPending, couponQuery };
}
