import { errorReply, type ServiceErrorBody } from '@/api/envelopes';
import { reloadMyCars } from '@/api/queries/myCars';
import { DEFAULT_NETWORK_ERROR_PARAM, GlobalBaseModal } from '@/design-system/GlobalBaseModal';

export const showAlreadyRegistered = () =>
  GlobalBaseModal.open({ title: '이미 등록된 차량입니다', confirmTitle: '확인' });

/** Tells why a car was not registered. */
export function showRefusal(error: unknown) {
  const { statusCode, message } = errorReply<ServiceErrorBody>(error)?.body ?? {};
  if (statusCode !== 400 || !message?.includes('이미 등록')) return GlobalBaseModal.open(DEFAULT_NETWORK_ERROR_PARAM);
  showAlreadyRegistered();
  // An earlier try whose answer was lost may have registered the car: then the app's list does not have it yet.
  reloadMyCars().catch(() => {});
}
