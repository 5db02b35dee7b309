import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { invalidateTags } from '@/api/cacheTags';
import { queryClient } from '@/api/queryClient';
import { runWrite } from '@/api/write';
import { goBack, push, type Routes } from '@/core/navigation';
import { permissions } from '@/platform/permissions';
import { createScreenOpener, screenWith } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import type { CardRegistrationRequest, CreditCardRecord } from '../cards/paymentApi';
import { paymentQuery } from '../cards/queries';
import { paymentScreens } from '../screens';
import type { CardCarouselProps } from './CardCarousel';

const mockCarousel: { props?: CardCarouselProps } = {};
jest.mock('./CardCarousel', () => ({
  CardCarousel: (props: CardCarouselProps) => {
    mockCarousel.props = props;
    return null;
  },
}));

/** The parameters with which the screen opens the chauffeur service's coupon picker. */
const pickerParams: Partial<Routes['DrivingAgentCoupon']> = {};
const MockPicker = ({ route }: { route: { params: Routes['DrivingAgentCoupon'] } }) => {
  Object.assign(pickerParams, route.params);
  return null;
};
/** Sujin has two cards, 20,000 points and two coupons that can be used for a price of 10,000 won. */
const openScreen = createScreenOpener(
  {
    ...paymentScreens,
    AutomationOcr: screenWith(() => null),
    DrivingAgentCoupon: screenWith(MockPicker as never),
  },
  { as: 'sujin' },
);
const onSubmit = jest.fn();
const open = (params: Partial<Routes['SelectPaymentMethod']> = {}) =>
  openScreen('SelectPaymentMethod', { paymentAmount: 10_000, serviceName: '대리 호출', onSubmit, ...params });
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const newCard: CardRegistrationRequest = {
  cardNumber1: '9410',
  cardNumber2: '2222',
  cardNumber3: '3333',
  cardNumber4: '4444',
  cardType: 'PC',
  cardPassword: '12',
  expirationMonth: '12',
  expirationYear: '29',
  ownerIdentifier: '910930',
};

beforeEach(async () => {
  await world.start({ name: 'owner', now: '2026-12-23T09:00:00+09:00' });
  jest.spyOn(permissions, 'check').mockResolvedValue('granted');
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  onSubmit.mockClear();
});
afterEach(() => jest.restoreAllMocks());

test('the caller receives the card, the coupon and the points that the screen shows', async () => {
  await open();
  await waitForQueries();
  await press(/^쿠폰/);
  expect(pickerParams.couponList?.map(({ amt }) => amt)).toEqual([3000, 15_000]);
  await act(async () => {
    pickerParams.onSubmit?.(pickerParams.couponList?.[0] ?? null);
    goBack();
  });
  await act(async () => fireEvent.press(screen.getByRole('switch')));
  expect(screen.getByText('7,000P')).toBeTruthy();
  await press('0원 결제하기');
  expect(onSubmit).toHaveBeenLastCalledWith({
    card: expect.objectContaining({ cardName: '신한카드' }),
    coupon: expect.objectContaining({ amt: 3000 }),
    point: 7000,
  });
});

/** From the slide that registers a card. */
async function registerCard() {
  await act(async () => mockCarousel.props?.onPressRegisterCard?.());
  await act(() => runWrite(paymentQuery.registerCard, newCard));
  await act(async () => goBack());
  await waitForQueries();
}

test('without a chosen card the user cannot pay; a card that is registered from here is chosen', async () => {
  await open();
  await waitForQueries();
  await act(async () => mockCarousel.props?.onChangeCard(undefined));
  expect(screen.getByRole('button', { name: /원 결제하기$/ })).toBeDisabled();
  await registerCard();
  await press('10,000원 결제하기');
  expect(onSubmit.mock.lastCall[0].card).toMatchObject({ cardName: 'BC카드', cardNumber: '9410-****-****-4444' });
  expect(mockCarousel.props).toMatchObject({ defaultIndex: 2 });
});

test('a card that is registered while the screen still has the cached list of cards is chosen too', async () => {
  await open();
  await waitForQueries();
  await act(async () => goBack());
  await world.next({ path: '/api/main/payment-method/cards', method: 'GET', hang: true });
  await act(async () => push('SelectPaymentMethod', { paymentAmount: 10_000, serviceName: '대리 호출', onSubmit }));
  await act(async () => mockCarousel.props?.onChangeCard(undefined));
  await registerCard();
  await press('10,000원 결제하기');
  expect(onSubmit.mock.lastCall[0].card).toMatchObject({ cardName: 'BC카드' });
});

test('a card that is registered on another phone does not replace the selected one', async () => {
  await open();
  await waitForQueries();
  await act(() => runWrite(paymentQuery.registerCard, newCard));
  await waitForQueries();
  expect(mockCarousel.props?.cardList).toHaveLength(3);
  await press('10,000원 결제하기');
  expect(onSubmit.mock.lastCall[0].card).toMatchObject({ cardName: '신한카드' });
});

test('a card that was only missing in the cached list does not replace the selected card', async () => {
  await open();
  await waitForQueries();
  const { queryKey } = paymentQuery.cardList();
  const cards = queryClient.getQueryData(queryKey) ?? [];
  await act(async () => {
    goBack();
    queryClient.setQueryData(queryKey, cards.slice(0, 1));
    push('SelectPaymentMethod', { paymentAmount: 10_000, serviceName: '대리 호출', onSubmit, selectedCard: cards[0] });
  });
  await waitForQueries();
  expect(mockCarousel.props?.cardList).toHaveLength(2);
  await press('10,000원 결제하기');
  expect(onSubmit.mock.lastCall[0].card).toEqual(cards[0]);
});

test('the user cannot pay with points before the balance has loaded', async () => {
  await world.next({ path: '/api/newcar/v1/point/:id', hang: true });
  await open({ usedPoint: 1000 });
  await waitFor(() => expect(mockCarousel.props?.cardList).toHaveLength(2));
  expect(screen.getByRole('button', { name: /결제하기$/ })).toBeDisabled();
  await act(() => world.release());
  await waitForQueries();
  expect(screen.getByRole('button', { name: /결제하기$/ })).toBeEnabled();
});

test('if the coupons cannot be loaded, the screen does not say that there are none, and a tap loads them again', async () => {
  await world.next({ path: '/api/newcar/v1/coupon/:id', status: 500, times: 4 });
  await open();
  await waitForQueries();
  expect(screen.queryByText(/사용가능/)).toBeNull();
  await press(/쿠폰을 불러오지 못했어요/);
  await waitForQueries();
  expect(screen.getByText('사용가능 2장')).toBeTruthy();
});

test('if the selected card no longer exists, the first one is chosen', async () => {
  await open({ selectedCard: { cardUid: 'deleted' } as CreditCardRecord });
  await waitForQueries();
  await press('10,000원 결제하기');
  expect(onSubmit.mock.lastCall[0].card).toMatchObject({ cardName: '신한카드' });
});

test('a coupon that ends while the screen is open no longer counts', async () => {
  await open();
  await waitForQueries();
  await press(/^쿠폰/);
  await act(async () => {
    pickerParams.onSubmit?.(pickerParams.couponList?.[0] ?? null);
    goBack();
  });
  expect(screen.getByRole('button', { name: '7,000원 결제하기' })).toBeTruthy();
  await world.next({ path: '/api/newcar/v1/coupon/:id', body: { success: true, payload: [] } });
  // The app does the same at midnight.
  await act(() => invalidateTags(['coupon']));
  await press('10,000원 결제하기');
  expect(onSubmit.mock.lastCall[0].coupon).toBeNull();
});
