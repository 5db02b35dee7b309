import { kavrinApi } from '@/api/kavrinApi';
import { queryKeyRegistry } from '@/api/queryKeys';
import { useAccountData } from '../useAccountData';

const { point } = kavrinApi;
const { CURRENT_POINT, DISAPPEAR_SCHEDULED_POINT, POINT_ACCUMULATE_LIST } = queryKeyRegistry;

/** The signed-in account's points. */
export function usePaymentPoint() {
  const pointQuery = useAccountData(CURRENT_POINT, async (id) => (await point.getPoint(id)).payload?.amount ?? 0);
  return {
    /** The balance; undefined until it has loaded, also after a failure. */
    totalPoint: pointQuery.data,
    /** Also true without a signed-in user. */
    isTotalPointLoading: pointQuery.isPending,
    pointQuery,
  };
}

/** The points that expire within 30 days. */
export const useDisappearScheduledPoint = () =>
  useAccountData(DISAPPEAR_SCHEDULED_POINT, async (id) => (await point.getDisappearScheduledPoint(id)).payload);

/** The latest entries of the account's points. */
export const usePointAccumulation = () =>
  useAccountData(POINT_ACCUMULATE_LIST, async (id) => (await point.getPointAccumulationList(id)).payload);
