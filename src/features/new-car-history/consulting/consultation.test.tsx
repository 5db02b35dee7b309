import { fireEvent, screen } from '@testing-library/react-native';
import { newCar } from '@/api/rest/newCar';
import { openRoutes } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { newCarHistoryScreens } from '../screens';

const open = createScreenOpener(newCarHistoryScreens, { as: 'minjun' });

test('a push about a deleted consultation leads on to the others', async () => {
  await open('NewCarConsultingHistoryDetail', { consultingRequestId: 9999 });
  fireEvent.press(await screen.findByRole('button', { name: '상담내역 보기' }));
  expect(openRoutes()?.map(({ name }) => name)).toEqual(['MainBottomTab', 'NewCarHistoryTab']);
});

test('the parts of a quote’s price add up to its total, with the dealer’s options', async () => {
  await open('NewCarConsultingHistoryDetail', { consultingRequestId: 7205 });
  await waitForQueries();
  const texts = ['73,900,000원', '1,850,000원', '-8,900,000원', '66,850,000원'];
  expect(screen.getAllByText(/\d원$/).map(({ props }) => props.children)).toEqual(texts);
});

test('the months of instalments stand in the application, whichever of its two fields has them', async () => {
  await open('NewCarConsultingHistoryDetail', { consultingRequestId: 7206 });
  fireEvent.press(await screen.findByText('나의 신청 정보'));
  expect(screen.getByText('할부 (60개월)')).toBeTruthy();
});

test('a rental has a monthly price, even if the service does not tell its deposit', async () => {
  await world.signIn('minjun');
  const { warranty_condition, ...payload } = await newCar.getConsultingRequestDetail({ consulting_request_id: 7203 });
  await world.next({ path: '/api/newcar/v2/consulting/request/7203', body: { success: true, payload } });
  await open('NewCarConsultingHistoryDetail', { consultingRequestId: 7203 });
  expect(await screen.findByText('월 523,000원')).toBeTruthy();
});

test.each([
  [7204, 26, '만 26세'],
  [7203, 'OVER_TWENTY_SIX', '만 26세 이상'],
  [7204, 'OVER_TWENTY_SIX', '만 26세 이상'],
])('in consultation %i the insured age %s reads "%s"', async (id, insurance_age, text) => {
  await world.signIn('minjun');
  const payload = await newCar.getConsultingRequestDetail({ consulting_request_id: id });
  const body = { success: true, payload: { ...payload, insurance_age } };
  await world.next({ path: `/api/newcar/v2/consulting/request/${id}`, body });
  await open('NewCarConsultingHistoryDetail', { consultingRequestId: id });
  fireEvent.press(await screen.findByText('나의 신청 정보'));
  expect(screen.getByText(text)).toBeTruthy();
});
