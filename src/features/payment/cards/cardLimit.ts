import { push } from '@/core/navigation';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { MAX_REGISTRABLE_CARD } from './limits';

/** Tells the user that the account cannot have another card. */
export const showCardLimitDialog = (onCancelPress?: () => unknown) =>
  GlobalBaseModal.open({
    title: `결제 수단은 최대 ${MAX_REGISTRABLE_CARD}개까지\n등록할 수 있어요`,
    desc: '새로운 결제 수단을 등록하려면 기존 결제\n수단을 삭제해 주세요',
    confirmTitle: '결제 수단 편집',
    onConfirmPress: () => push('EditPaymentMethod'),
    cancelTitle: '확인',
    onCancelPress,
  });
