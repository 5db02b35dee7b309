import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigator } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { paymentScreens } from '../screens';

const openScreen = createScreenOpener(paymentScreens, { as: 'sujin' });
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const routeNames = () => navigator.getRootState()?.routes.map(({ name }) => name);

beforeEach(() => world.start({ name: 'owner' }));

test('a card is deleted once the user has confirmed it; after a failure the user can try again; deleting the last card closes the screen', async () => {
  await openScreen('EditPaymentMethod');
  await waitForQueries();
  await world.next({ path: '/api/main/payment-method/cards/:id', method: 'DELETE', status: 500 });
  await press(/^신한카드/);
  await press('삭제');
  await waitForQueries();
  expect(screen.getByText('오류가 발생했어요')).toBeTruthy();
  await press('확인');
  expect(screen.getByText('결제 수단을 삭제할까요?')).toBeTruthy();
  // The list cannot be loaded again after either of the two deletions.
  await world.next({ path: '/api/main/payment-method/cards', status: 400, times: 2 });
  await press('삭제');
  await waitForQueries();
  expect(screen.queryByText('결제 수단을 삭제할까요?')).toBeNull();
  expect(screen.queryByText('신한카드')).toBeNull();
  await press(/^KB국민카드/);
  await press('삭제');
  await waitForQueries();
  expect(routeNames()).toEqual(['MainBottomTab', 'GNBPaymentMethod']);
  expect(screen.getByText('등록된 결제 수단이 없어요\n결제 수단을 등록해 주세요')).toBeTruthy();
});
