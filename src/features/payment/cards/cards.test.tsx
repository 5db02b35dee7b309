import { act, fireEvent, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { createScreenOpener, routeNames } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { paymentScreens } from '../screens';

const openScreen = createScreenOpener(paymentScreens, { as: 'sujin' });
const press = (name: string | RegExp) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));

/** Android's back key. */
let pressBack = () => {};
beforeEach(async () => {
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, handle) => {
    pressBack = handle as () => void;
    return { remove: () => {} };
  });
  await world.start({ name: 'owner' });
  await openScreen('EditPaymentMethod');
  await waitForQueries();
});

test('a card without a name can be deleted: its number stands in its place', async () => {
  const cardNumber = '5570-****-****-9031';
  await world.next({ path: '/api/main/payment-method/cards', body: [{ cardUid: 'card', cardName: null, cardNumber }] });
  await openScreen('EditPaymentMethod');
  await waitForQueries();
  await press(/^5570/);
  expect(screen.getByText(/^5570-.* 더이상 결제할 수 없어요$/)).toBeTruthy();
});

test('after a failed deletion the question stays open, and the user can try again', async () => {
  await world.next({ path: '/api/main/payment-method/cards/:id', method: 'DELETE', status: 500 });
  await press(/^신한카드/);
  await press('삭제');
  await waitForQueries();
  expect(screen.getByText('오류가 발생했어요')).toBeTruthy();
  await press('확인');
  expect(screen.getByText('결제 수단을 삭제할까요?')).toBeTruthy();
  await press('삭제');
  await waitForQueries();
  expect(screen.queryByText('결제 수단을 삭제할까요?')).toBeNull();
  expect(screen.queryByText('신한카드')).toBeNull();
});

test('the editor closes also when the answer to the deletion of the last card is lost', async () => {
  await press(/^신한카드/);
  await press('삭제');
  await waitForQueries();
  await world.next({ path: '/api/main/payment-method/cards/:id', method: 'DELETE', drop: true, acts: true });
  await press(/^KB국민카드/);
  await press('삭제');
  await waitForQueries();
  expect(routeNames()).toEqual(['MainBottomTab', 'GNBPaymentMethod']);
});

test('deleting the last card leads to the empty list of cards, even if the cards cannot be loaded again', async () => {
  await world.next({ path: '/api/main/payment-method/cards', status: 400, times: 2 });
  await press(/^신한카드/);
  await press('삭제');
  await waitForQueries();
  expect(screen.queryByText('신한카드')).toBeNull();
  await press(/^KB국민카드/);
  await press('삭제');
  await waitForQueries();
  expect(routeNames()).toEqual(['MainBottomTab', 'GNBPaymentMethod']);
  expect(screen.getByText('등록된 결제 수단이 없어요\n결제 수단을 등록해 주세요')).toBeTruthy();
});

describe('while a card is being deleted, Android’s back key closes the question', () => {
  beforeEach(async () => {
    await world.next({ path: '/api/main/payment-method/cards/:id', method: 'DELETE', hang: true });
    await press(/^신한카드/);
    await press('삭제');
    await act(async () => pressBack());
    expect(screen.queryByText('결제 수단을 삭제할까요?')).toBeNull();
    await press(/^KB국민카드/);
  });

  test('the late answer does not close the question about another card', async () => {
    await press('취소');
    expect(screen.queryByText('결제 수단을 삭제할까요?')).toBeNull();
    await press(/^KB국민카드/);
    await act(() => world.release());
    await waitForQueries();
    expect(screen.queryByText('신한카드')).toBeNull();
    expect(screen.getByText('결제 수단을 삭제할까요?')).toBeTruthy();
  });

  test('when the user deletes the other card too, the empty list of cards opens', async () => {
    await press('삭제');
    await act(() => world.release());
    await waitForQueries();
    expect(routeNames()).toEqual(['MainBottomTab', 'GNBPaymentMethod']);
  });
});
