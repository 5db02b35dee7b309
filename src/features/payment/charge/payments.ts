import { loadOrKeep } from '@/api/queryClient';
import { callToCompany } from '@/core/call';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { navigator, openRoutes } from '@/core/navigation';
import { createSessionCheck } from '@/core/session';
import { InquiryBottomSheet } from '@/design-system/InquiryBottomSheet';
import { Toast } from '@/design-system/Toast';
import type { CreditCardRecord } from '../cards/paymentApi';
import { paymentQuery } from '../cards/queries';
import { ChangePaymentMethodBottomSheet } from './ChangePaymentMethodBottomSheet';
import { INQUIRY_TEL } from './inquiry';
import { PaymentFailedModal, type PaymentFailure } from './PaymentFailedModal';

/** The latest failure. The sheets of an older failure do not open its dialog again. */
let currentFailure: PaymentFailure | undefined;

/** Closes the dialog and the sheet of the latest failure: with them the user could pay a second time. */
function closeFailure() {
  currentFailure = undefined;
  PaymentFailedModal.close();
  ChangePaymentMethodBottomSheet.close();
}

/** `isDisableAutoClose`: the toast stays until another one replaces it. */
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
  closeFailure();
  Toast.info('manage', { text: '자동 결제가 완료되었어요!', icon: 'icon-check-round-checked-20', onTop: true });
}

/** Calls back when the user has left the registration of a card, which has just been opened. */
function afterRegistration(callback: () => unknown) {
  const isOpen = () => openRoutes().some(({ name }) => name === 'RegisterPaymentMethodInput');
  let hasOpened = isOpen();
  const unsubscribe = navigator.addListener('state', () => {
    if (isOpen()) hasOpened = true;
    else if (hasOpened) {
      unsubscribe();
      callback();
    }
  });
}

/** Takes the user's cards from the cache if they have loaded within the last minute and have not changed since. */
const cardListQuery = { ...paymentQuery.cardList(), staleTime: 60_000 };

type FailedPayment = {
  errorMessage?: string;
  /** The cards to choose from. If undefined, they load when the user wants another card. */
  cardList?: CreditCardRecord[];
  failedCardUid?: string;
  /** Tries the payment again, with the chosen card or the same one. */
  onRetryPayment: (card?: CreditCardRecord) => unknown;
};

/** After a failed payment: offers another try, another card or the customer centre, which leads back to the dialog. */
export function showPaymentFailedModal({ errorMessage, cardList, failedCardUid, onRetryPayment }: FailedPayment) {
  const { name, description, tel } = INQUIRY_TEL.drivingAgent;
  const failure: PaymentFailure = {
    errorMessage,
    onRetry: () => onRetryPayment(),
    // The dialog stays open while the cards load, and if they cannot be loaded.
    onChangePaymentMethod: async (dialog) => {
      const cards = cardList ?? (await loadOrKeep(cardListQuery).catch(() => undefined));
      // Meanwhile the user may have opened the customer centre, or another screen by a link.
      if (currentFailure !== failure || !dialog.isOpen()) return;
      if (!cards) return dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      dialog.hide();
      ChangePaymentMethodBottomSheet.open({
        cardList: cards.map((card) => ({ ...card, isFailed: card.cardUid === failedCardUid })),
        onSelectCard: onRetryPayment,
        onCloseWithBackdropPress: reopenDialog,
        onOpenRegistration: () => afterRegistration(reopenCards),
      });
    },
    onCallCS: () =>
      InquiryBottomSheet.open({
        name,
        description,
        onPress: () => callToCompany(tel).catch(() => {}),
        onBottomSheetClose: reopenDialog,
      }),
  };
  const isSameSession = createSessionCheck();
  const reopenDialog = () => {
    if (currentFailure === failure && isSameSession()) PaymentFailedModal.open(failure);
  };
  // "재시도" would charge the refused card, not the one that the user has just registered. The screen below may ask to pay
  // again by itself when it is on top again, so this waits for its dialog.
  const reopenCards = () =>
    setTimeout(() => {
      if (currentFailure && isSameSession()) PaymentFailedModal.open({ ...currentFailure, opensCards: true });
    });
  closeFailure();
  currentFailure = failure;
  PaymentFailedModal.open(failure);
}
