import { queryClient } from '@/api/queryClient';
import { callToCompany } from '@/core/call';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { InquiryBottomSheet } from '@/design-system/InquiryBottomSheet';
import { Toast } from '@/design-system/Toast';
import type { CreditCardRecord } from '../cards/paymentApi';
import { paymentQuery } from '../cards/queries';
import { ChangePaymentMethodBottomSheet } from './ChangePaymentMethodBottomSheet';
import { INQUIRY_TEL } from './inquiry';
import { PaymentFailedModal } from './PaymentFailedModal';

/** The failure that is being dealt with: only its own dialog comes back. */
let current: object | undefined;

/** Whatever was offered for the failure before would now pay once more. */
function endFailure() {
  current = undefined;
  PaymentFailedModal.close();
  ChangePaymentMethodBottomSheet.close();
}

/** `isDisableAutoClose`: until another toast takes its place. */
export const showStartPaymentToast = (isDisableAutoClose: boolean) =>
  Toast.info('manage', {
    text: '자동 결제 중..',
    hasIcon: false,
    hasAnimation: true,
    animation: 'spinner',
    onTop: true,
    isDisableAutoClose,
  });

export function showCompletePaymentToast() {
  endFailure();
  Toast.info('manage', { text: '자동 결제가 완료되었어요!', icon: 'icon-check-round-checked-20', onTop: true });
}

/** The user's cards, from the cache if they are a minute old at most and none has come or gone since. */
const knownCards = { ...paymentQuery.cardList(), staleTime: 60_000 };

type FailedPayment = {
  errorMessage?: string;
  /** The cards to choose from. When absent, they are loaded once the user wants another card. */
  cardList?: CreditCardRecord[];
  failedCardUid?: string;
  /** Charges again: the chosen card, or the same as before. */
  onRetryPayment: (card?: CreditCardRecord) => unknown;
};

/** Leads from a failed payment to another try, to another card or to the customer centre, which leads back here. */
export function showPaymentFailedModal({ errorMessage, cardList, failedCardUid, onRetryPayment }: FailedPayment) {
  const { name, description, tel } = INQUIRY_TEL.drivingAgent;
  const failure = {
    errorMessage,
    onRetry: () => onRetryPayment(),
    // The dialog stays while the cards are on their way, and when they cannot be had.
    onChangePaymentMethod: async () => {
      const cards = cardList ?? (await queryClient.fetchQuery(knownCards).catch(() => undefined));
      if (current !== failure) return;
      if (!cards) return dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      PaymentFailedModal.close();
      ChangePaymentMethodBottomSheet.open({
        cardList: cards.map((card) => ({ ...card, isFailed: card.cardUid === failedCardUid })),
        onSelectCard: onRetryPayment,
        onCloseWithBackdropPress: openAgain,
      });
    },
    onCallCS: () =>
      InquiryBottomSheet.open({
        name,
        description,
        onPress: () => callToCompany(tel).catch(() => {}),
        onBottomSheetClose: openAgain,
      }),
  };
  const openAgain = () => {
    if (current === failure) PaymentFailedModal.open(failure);
  };
  endFailure();
  current = failure;
  PaymentFailedModal.open(failure);
}
