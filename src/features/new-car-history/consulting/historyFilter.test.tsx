import { act, fireEvent, screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { newCarHistoryScreens } from '../screens';

const open = createScreenOpener(newCarHistoryScreens);
const choose = async (filter: string) => {
  await act(async () => void fireEvent.press(screen.getByText(filter)));
  await waitForQueries();
};

test('a consultation about "장기렌트/리스" stands under both', async () => {
  await open('NewCarHistoryTab', { screen: 'NewCarConsultingHistory' }, { as: 'minjun' });
  await waitForQueries();
  for (const filter of ['리스', '렌트']) {
    await choose(filter);
    expect(screen.getByText('즉시출고 - 장기렌트/리스')).toBeTruthy();
    expect(screen.getByText(`바로상담 - ${filter}`)).toBeTruthy();
  }
  await choose('할부');
  expect(screen.queryByText('즉시출고 - 장기렌트/리스')).toBeNull();
});

test('an empty filter speaks of itself only, and leads back to all consultations', async () => {
  await open('NewCarHistoryTab', { screen: 'NewCarConsultingHistory' }, { as: 'areum' });
  await waitForQueries();
  await choose('렌트');
  expect(screen.getByText('렌트 상담 내역이 없어요')).toBeTruthy();
  await choose('전체 상담내역 보기');
  expect(screen.getByText('아직 진행한 상담이 없어요')).toBeTruthy();
});
