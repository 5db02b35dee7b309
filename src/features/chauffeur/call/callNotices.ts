import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { showCompletePaymentToast, showStartPaymentToast } from '@/features/payment/public';
import { showDoneToast } from '../showDoneToast';
import type { CallMessage } from './callMessages';
import { askToPay } from './failedPayment';
import { knownCall } from './liveCall';

const showDriverDispatchedToast = () => showDoneToast('기사님이 배정되었어요!');
export const showCallCanceledToast = () => showDoneToast('호출이 취소되었어요.');

const { COUPON_LIST, CURRENT_POINT, POINT_ACCUMULATE_LIST, RECENT_CALL_LOCATION_LIST } = queryKeyRegistry;
/** Also what no screen shows now: the next offer must not begin with a coupon that is used up. */
const refresh = (...names: string[]) => {
  for (const name of names) void queryClient.invalidateQueries({ queryKey: [name], refetchType: 'all' });
};

/** What people hear of their call wherever they are in the app. */
export function tellOfCall({ type }: CallMessage) {
  switch (type) {
    case 'DRIVER_DISPATCHED':
      return showDriverDispatchedToast();
    case 'STARTED_PAYMENT':
      refresh(RECENT_CALL_LOCATION_LIST);
      return showStartPaymentToast(true);
    case 'COMPLETED_PAYMENT':
      refresh(COUPON_LIST, CURRENT_POINT, POINT_ACCUMULATE_LIST);
      return showCompletePaymentToast();
    case 'FAILED_PAYMENT':
      if (!knownCall()?.callId) return undefined;
      showStartPaymentToast(false);
      return askToPay();
    default:
      return undefined;
  }
}
