import { act, fireEvent, screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { newCarHistoryScreens } from '../screens';

const open = createScreenOpener(newCarHistoryScreens);
const choose = async (filter: string) => {
  await act(async () => void fireEvent.press(screen.getByText(filter)));
  await waitForQueries();
};

test('each filter asks for one payment type; a consultation about "장기렌트/리스" stands under "전체" only', async () => {
  await open('NewCarHistoryTab', { screen: 'NewCarConsultingHistory' }, { as: 'minjun' });
  await waitForQueries();
  expect(screen.getByText('즉시출고 - 장기렌트/리스')).toBeTruthy();
  for (const filter of ['할부', '일시불', '리스', '렌트']) {
    await choose(filter);
    expect(screen.queryByText('즉시출고 - 장기렌트/리스')).toBeNull();
    expect(screen.getAllByText(new RegExp(` - ${filter}$`))).toBeTruthy();
  }
  const lists = (await world.calls()).filter(({ path }) => path === '/api/newcar/v2/consulting/request');
  expect(lists.map(({ query }) => query.payment_type)).toEqual([
    undefined,
    'INSTALLMENT',
    'PAY_IN_FULL',
    'LEASE',
    'RENT',
  ]);
});

test('an empty filter speaks of itself only, and leads back to all consultations', async () => {
  await open('NewCarHistoryTab', { screen: 'NewCarConsultingHistory' }, { as: 'areum' });
  await waitForQueries();
  await choose('렌트');
  expect(screen.getByText('렌트 상담내역이 없어요')).toBeTruthy();
  await choose('전체 상담내역 보기');
  expect(screen.getByText('아직 진행한 상담이 없어요')).toBeTruthy();
});
