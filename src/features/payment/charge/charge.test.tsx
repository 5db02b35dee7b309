import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { queryClient } from '@/api/queryClient';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { InquiryBottomSheet } from '@/design-system/InquiryBottomSheet';
import { OverlayRoot } from '@/design-system/overlay/OverlayWindow';
import { Toast } from '@/design-system/Toast';
import type { CreditCardRecord } from '../cards/paymentApi';
import { ChangePaymentMethodBottomSheet } from './ChangePaymentMethodBottomSheet';
import { PaymentFailedModal } from './PaymentFailedModal';
import { showCompletePaymentToast, showPaymentFailedModal } from './payments';

const card = (cardUid: string): CreditCardRecord => ({
  cardUid,
  cardName: `${cardUid}카드`,
  cardNumber: '1234-****-****-5678',
  cardLogoUri: '',
  cardImageUri: '',
});
const onRetryPayment = jest.fn();
const failPayment = () =>
  act(async () =>
    showPaymentFailedModal({
      errorMessage: '한도 초과',
      cardList: [card('신한'), card('하나')],
      failedCardUid: '신한',
      onRetryPayment,
    }),
  );

/** Sheets need 300 ms to slide in, and to slide out. */
const passTime = (milliseconds: number) => act(async () => void jest.advanceTimersByTime(milliseconds));
const press = (name: string | RegExp) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const pressBackdrop = () =>
  act(async () => void fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true })));
const isDialogOpen = () => screen.queryByText('결제에 실패했어요') !== null;
const openCardSheet = async () => {
  await press('결제 수단 변경');
  await passTime(300);
};
const openCustomerCentre = async () => {
  await act(async () => void fireEvent.press(screen.getByRole('link', { name: '고객센터' })));
  await passTime(300);
};

beforeEach(async () => {
  jest.useFakeTimers();
  onRetryPayment.mockClear();
  render(
    <OverlayRoot>
      <Toast />
      <GlobalBaseModal />
      <ChangePaymentMethodBottomSheet />
      <PaymentFailedModal />
      <InquiryBottomSheet />
    </OverlayRoot>,
  );
  await failPayment();
});
afterEach(() => jest.useRealTimers());

test('two quick taps on "재시도" charge the same card only once', async () => {
  const retryButton = screen.getByRole('button', { name: '재시도' });
  await act(async () => {
    fireEvent.press(retryButton);
    fireEvent.press(retryButton);
  });
  // Called without a card: the same one again.
  expect(onRetryPayment.mock.calls).toEqual([[]]);
  expect(isDialogOpen()).toBe(false);
});

test('two quick taps on another card charge it only once, when the sheet has slid out', async () => {
  await openCardSheet();
  expect(screen.getByRole('button', { name: /^신한카드/ })).toBeDisabled();
  await press(/^하나카드/);
  await press(/^하나카드/);
  await passTime(299);
  expect(onRetryPayment).not.toHaveBeenCalled();
  await passTime(1);
  expect(onRetryPayment.mock.calls).toEqual([[expect.objectContaining({ cardUid: '하나' })]]);
  expect(isDialogOpen()).toBe(false);
});

test.each([
  ['list of cards', openCardSheet],
  ['customer centre', openCustomerCentre],
])('the dialog comes back when the user closes the %s', async (_, openSheet) => {
  await openSheet();
  expect(isDialogOpen()).toBe(false);
  await pressBackdrop();
  await passTime(300);
  expect(screen.getByText('한도 초과')).toBeTruthy();
});

test('a card that was chosen just before the payment succeeded is not charged', async () => {
  await openCardSheet();
  await press(/^하나카드/);
  await act(async () => showCompletePaymentToast());
  await passTime(300);
  expect(onRetryPayment).not.toHaveBeenCalled();
});

test('after a successful payment, closing the customer centre does not bring the dialog back', async () => {
  await openCustomerCentre();
  await act(async () => showCompletePaymentToast());
  await pressBackdrop();
  await passTime(300);
  expect(isDialogOpen()).toBe(false);
});

test('an error while the cards load lies above the dialog, which stays open', async () => {
  jest.spyOn(queryClient, 'fetchQuery').mockRejectedValueOnce(new Error());
  await act(async () => showPaymentFailedModal({ onRetryPayment }));
  await press('결제 수단 변경');
  expect(screen.getByText('오류가 발생했어요')).toBeTruthy();
  await press('확인');
  expect(isDialogOpen()).toBe(true);
});

describe('while the cards load, the user opens the customer centre', () => {
  let endLoading: { resolve: (cards: CreditCardRecord[]) => void; reject: () => void };
  beforeEach(async () => {
    jest.spyOn(queryClient, 'fetchQuery').mockReturnValueOnce(
      new Promise((resolve, reject) => {
        endLoading = { resolve, reject };
      }),
    );
    await act(async () => showPaymentFailedModal({ onRetryPayment }));
    await press('결제 수단 변경');
    await openCustomerCentre();
  });

  test.each([
    ['late cards', () => endLoading.resolve([card('신한')]), '신한카드'],
    ['a late error', () => endLoading.reject(), '오류가 발생했어요'],
  ])('%s does not cover it', async (_reply, end, text) => {
    await act(async () => end());
    expect(screen.queryByText(text)).toBeNull();
    await pressBackdrop();
    await passTime(300);
    expect(isDialogOpen()).toBe(true);
  });
});
