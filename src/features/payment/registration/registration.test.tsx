import { defaultScheduler, notifyManager, QueryObserver } from '@tanstack/react-query';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, ScrollView } from 'react-native';
import { queryClient } from '@/api/queryClient';
import { runWrite } from '@/api/write';
import { goBack, push, type Routes } from '@/core/navigation';
import { createScreenOpener, routeNames } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { paymentQuery } from '../cards/queries';
import { paymentScreens } from '../screens';

const openScreen = createScreenOpener(paymentScreens, { as: 'sujin' });
const open = async (params?: Routes['RegisterPaymentMethodInput']) => {
  await openScreen('RegisterPaymentMethodInput', params);
  await waitForQueries();
};
const CARDS = '/api/main/payment-method/cards';
const CONSENTS = '/api/auth/accounts/agreements';
/** The reply for a user who has agreed. One consent is enough, because the user can only give all of them together. */
const GIVEN_CONSENTS = [{ agreementId: 1, agreedAt: '2026-12-01T09:00:00Z' }];

/** What `fill` types, as it is sent. */
const CARD = {
  cardNumber1: '9410',
  cardNumber2: '2222',
  cardNumber3: '3333',
  cardNumber4: '4444',
  cardType: 'PC',
  cardPassword: '12',
  expirationMonth: '12',
  expirationYear: '29',
  // The user's date of birth, from the profile.
  ownerIdentifier: '910930',
} as const;

const type = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const tick = (name: string) => act(async () => fireEvent.press(screen.getByRole('checkbox', { name })));
const postsTo = async (path: string) =>
  (await act(() => world.calls())).filter((call) => call.method === 'POST' && call.path === path);

async function fill(firstGroup = '9410', lastGroup = '4444') {
  for (const [index, group] of [firstGroup, '2222', '3333', lastGroup].entries())
    await type(`카드번호 ${index + 1}`, group);
  await type('유효기간 1', '12');
  await type('유효기간 2', '29');
  await type('비밀번호 앞 2자리 1', '1');
  await type('비밀번호 앞 2자리 2', '2');
}
async function agree() {
  await press('등록하기');
  await tick('약관 전체 동의');
  await press('동의하고 등록하기');
  await waitForQueries();
}

beforeEach(async () => {
  await world.start({ name: 'owner', now: '2026-12-23T09:00:00+09:00' });
});
afterEach(() => jest.restoreAllMocks());

test('no card is registered before the user has agreed to everything and the server knows it', async () => {
  // Without a date, the record is no consent.
  await world.next({ path: CONSENTS, method: 'GET', body: [{ agreementId: 1, agreedAt: null }] });
  await open();
  await fill();
  await press('등록하기');
  expect(await postsTo(CARDS)).toEqual([]);
  for (const name of ['자동결제 서비스 이용약관', '결제 정보 수집 및 이용 동의']) await tick(name);
  expect(screen.getByRole('button', { name: '동의하고 등록하기' })).toBeDisabled();
  await tick('결제 알림 수신 동의');
  await world.next({ path: CONSENTS, method: 'POST', status: 500 });
  await press('동의하고 등록하기');
  await waitForQueries();
  expect(screen.getByText('오류가 발생했어요. 잠시 후 다시 시도해 주세요.')).toBeTruthy();
  expect(await postsTo(CARDS)).toEqual([]);
});

test('a consent counts in whatever form its id and time come, and the ids of a new one are sent as they came', async () => {
  await world.next({ path: CONSENTS, method: 'GET', body: [{ agreementId: '1', agreedAt: [2026, 12, 1, 9, 0] }] });
  await open();
  await fill();
  await press('등록하기');
  await waitForQueries();
  expect(await postsTo(CARDS)).toHaveLength(1);

  queryClient.clear();
  await world.next({ path: '/api/auth/agreements', method: 'GET', body: [{ id: '2' }, { id: 'A3' }] });
  await world.next({ path: CONSENTS, method: 'GET', body: [{ agreementId: 2 }] });
  await open();
  await fill();
  await agree();
  expect((await postsTo(CONSENTS)).map(({ body }) => body)).toEqual([
    [
      { agreementId: '2', isAgree: true },
      { agreementId: 'A3', isAgree: true },
    ],
  ]);
});

test('two taps on the button register one card', async () => {
  await open();
  await fill();
  await press('등록하기');
  await tick('약관 전체 동의');
  await world.next({ path: CARDS, method: 'POST', hang: true });
  await press('동의하고 등록하기');
  await waitFor(async () => expect(await postsTo(CARDS)).toHaveLength(1));
  await press('동의하고 등록하기');
  await act(() => world.release());
  expect(await screen.findByText('카드를 등록했어요')).toBeTruthy();
  expect(routeNames()).toEqual(['MainBottomTab']);
  expect((await postsTo(CARDS)).map(({ body }) => body)).toEqual([CARD]);
  // The card's number does not stay in the cache.
  expect(
    JSON.stringify(
      queryClient
        .getQueryCache()
        .getAll()
        .map(({ state }) => state),
    ),
  ).not.toContain('3333');
});

test('where the service has nothing to agree to, the first card is registered at once', async () => {
  await world.next({ path: '/api/auth/agreements', method: 'GET', body: [] });
  await open();
  await fill();
  await press('등록하기');
  expect(await screen.findByText('카드를 등록했어요')).toBeTruthy();
});

test('the card is sent at once, without waiting for the list that the open form has loaded', async () => {
  await world.next({ path: CONSENTS, method: 'GET', body: GIVEN_CONSENTS });
  await open();
  await fill();
  await world.next({ path: CARDS, method: 'GET', hang: true });
  await press('등록하기');
  expect(await screen.findByText('카드를 등록했어요')).toBeTruthy();
  await act(() => world.release());
});

test('a registration ends only when open screens have heard that the list from before no longer counts', async () => {
  await world.signIn('minjun');
  let shownCards: unknown;
  // As `useQuery` does it.
  const hear = notifyManager.batchCalls(({ data }: { data?: unknown }) => {
    shownCards = data;
  });
  const unsubscribe = new QueryObserver(queryClient, paymentQuery.cardList()).subscribe(hear);
  await waitFor(() => expect(shownCards).toEqual([]));
  await world.next({ path: CARDS, method: 'GET', hang: true });
  // Other tests hear of changes at once, the app with a timer.
  notifyManager.setScheduler(defaultScheduler);
  await runWrite(paymentQuery.registerCard, CARD);
  notifyManager.setScheduler(queueMicrotask);
  expect(shownCards).toBeUndefined();
  unsubscribe();
});

test('if the user closes the agreements while the consent is being sent, no card is registered', async () => {
  await open();
  await fill();
  await press('등록하기');
  await tick('약관 전체 동의');
  await world.next({ path: CONSENTS, method: 'POST', hang: true });
  await press('동의하고 등록하기');
  await press('닫기');
  await waitFor(() => expect(screen.queryByText('카드 정보를 등록할까요?')).not.toBeOnTheScreen());
  await act(() => world.release());
  await waitForQueries();
  expect(await postsTo(CARDS)).toEqual([]);
  expect(routeNames()).toEqual(['MainBottomTab', 'RegisterPaymentMethodInput']);
});

test.each([
  // Numbers that the local back end refuses, each for a reason of its own.
  ['9410', '0112', '없는 카드번호 입니다. 다시 확인해 주세요.'],
  ['9410', '0301', '유효기간 만료된 카드입니다. 다시 확인해 주세요.'],
  ['9410', '0113', '카드 정보를 확인할 수 없어요'],
  ['9410', '0118', '등록이 불가능한 카드입니다'],
  ['9410', '0119', '등록이 불가능한 카드입니다'],
  // One of the two cards that the user has.
  ['4518', '2204', '이미 등록된 카드입니다'],
])(
  'for the refused card %s…%s the user reads "%s", and the form stays filled',
  async (firstGroup, lastGroup, message) => {
    await open();
    await fill(firstGroup, lastGroup);
    await agree();
    expect(screen.getByText(message)).toBeTruthy();
    expect(screen.getByLabelText('비밀번호 앞 2자리 2', { includeHiddenElements: true }).props.value).toBe('2');
  },
);

test('if a card is registered but the answer is lost, the next try succeeds', async () => {
  await open();
  await world.next({ path: CARDS, method: 'POST', drop: true, acts: true });
  await fill();
  await agree();
  expect(screen.getByText('오류가 발생했어요')).toBeTruthy();
  await press('확인');
  await press('등록하기');
  expect(await screen.findByText('카드를 등록했어요')).toBeTruthy();
  expect(await postsTo(CARDS)).toHaveLength(1);
});

test('a card number that the user corrects while the agreements load is sent as corrected', async () => {
  await world.next({ path: CONSENTS, method: 'GET', hang: true, body: GIVEN_CONSENTS });
  await openScreen('RegisterPaymentMethodInput');
  await fill();
  await press('등록하기');
  await type('카드번호 4', '5555');
  await act(() => world.release());
  await waitForQueries();
  expect((await postsTo(CARDS)).map(({ body }) => body)).toMatchObject([{ cardNumber4: '5555' }]);
});

test('if the user leaves the form while the agreements load, no card is registered', async () => {
  await world.next({ path: CONSENTS, method: 'GET', hang: true, body: GIVEN_CONSENTS });
  await openScreen('RegisterPaymentMethodInput');
  await fill();
  await press('등록하기');
  await act(async () => goBack());
  await act(() => world.release());
  await waitForQueries();
  expect(await postsTo(CARDS)).toEqual([]);
});

test('a user with five cards reads at once that a sixth is not possible', async () => {
  await openScreen('RegisterPaymentMethodInput', undefined, { as: 'taeho' });
  expect(await screen.findByText('결제 수단은 최대 5개까지\n등록할 수 있어요')).toBeTruthy();
  await press('확인');
  expect(routeNames()).toEqual(['MainBottomTab']);
});

test('cards that load while another screen covers the form close only the form', async () => {
  await world.next({ path: CARDS, method: 'GET', hang: true });
  await openScreen('RegisterPaymentMethodInput', undefined, { as: 'taeho' });
  await act(async () => push('AutomationOcr', { isPermissionGranted: false }));
  await act(() => world.release());
  await waitForQueries();
  expect(screen.queryByText('결제 수단은 최대 5개까지\n등록할 수 있어요')).toBeNull();
  await act(async () => goBack());
  await press('확인');
  expect(routeNames()).toEqual(['MainBottomTab']);
});

test('a profile that loads late does not replace what the user has typed', async () => {
  await world.next({ path: '/api/auth/auth/profile', hang: true });
  await openScreen('RegisterPaymentMethodInput', { cardNumber: '9410222233334444', expiryDate: '11/28' });
  await type('생년월일', '8');
  await act(() => world.release());
  await waitForQueries();
  expect(screen.getByLabelText('생년월일').props.value).toBe('8');
  await waitFor(() => expect(screen.getByLabelText('카드번호 4').props.value).toBe('4444'));
  expect(screen.getByLabelText('유효기간 2').props.value).toBe('28');
});

test('a user who goes from the PIN back to the card number keeps it in sight', async () => {
  const scrollTo = jest.spyOn(ScrollView.prototype as unknown as Pick<ScrollView, 'scrollTo'>, 'scrollTo');
  await open();
  const pinField = screen.getByLabelText('비밀번호 앞 2자리 1');
  await act(async () => fireEvent(pinField, 'layout', { nativeEvent: { layout: { y: 250 } } }));
  /** iPhones report the keyboard again for each field that gets the focus. */
  const focus = (label: string) =>
    act(async () => {
      fireEvent(screen.getByLabelText(label), 'focus');
      DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } });
    });
  await focus('비밀번호 앞 2자리 1');
  expect(scrollTo).toHaveBeenCalled();
  scrollTo.mockClear();
  await focus('카드번호 1');
  expect(scrollTo).not.toHaveBeenCalled();
});
