import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigator } from '@/core/navigation';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { world } from '../../../../test/world';
import { damageEstimateScreens } from '../screens';

const open = createScreenOpener(damageEstimateScreens, { as: 'minjun' });
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const API = '/api/driver/vehicle-inspect';
const REPORT = { estimationId: 'e-1004' };
const estimation = { partCost: 1000, anticipationCost: 1100.0000000000002 };

test('a report opens although some of its lists, rows, names and addresses are missing', async () => {
  const summary = [
    null,
    { partName: '보닛', damageType: 'DENT', repairType: 'adjust', confidenceLevel: 87.33333333333333 },
  ];
  await world.next({ path: `${API}/summary/:id`, body: { images: [{}], summary, estimation } });
  // Two screens ask for this reply: the report, and the page with its details.
  const partDetail = [{ partCount: 1, partCost: 1000 }];
  await world.next({ path: `${API}/detail/:id`, times: 2, body: { partDetail, laborDetail: [], estimation } });
  await open('VehicleInspectSummary', REPORT);
  expect(await screen.findByText('1,100원')).toBeTruthy();
  expect(screen.getByText('수리 1개')).toBeTruthy();
  expect(screen.getByText('87%')).toBeTruthy();
  await press('세부내역 보기');
  expect(await screen.findByText('1건 (1,000원)')).toBeTruthy();
});

test('a rating that the user corrects after a lost answer is sent again with the correction', async () => {
  await open('VehicleInspectFeedback', REPORT);
  await act(async () => fireEvent.press(screen.getByRole('radio', { name: '5점' })));
  await act(async () => fireEvent.press(screen.getByRole('checkbox', { name: '기타' })));
  expect(screen.getByText('의견도 입력해 주세요')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('의견'), '빨라요');
  await world.next({ path: `${API}/:id/feedback`, method: 'POST', drop: true, acts: true });
  await press('평가 보내기');
  await press('확인');
  fireEvent.changeText(screen.getByLabelText('의견'), '느려요');
  await press('평가 보내기');
  const feedbackCalls = (await world.calls()).filter(({ path }) => path.endsWith('e-1004/feedback'));
  expect(feedbackCalls.at(-1)).toMatchObject({ status: 200, body: { feedbackReview: '느려요' } });
});

test.each([
  // The service answers with some value for a user who has rated it, and with an empty one for others.
  [{ body: 1 }, false],
  [{ body: '' }, true],
  [{ hang: true }, true],
])('when the rating status is %j, closing the report opens the rating form: %s', async (reply, opensForm) => {
  await world.next({ path: `${API}/feedback/:id`, ...reply });
  await open('VehicleInspectSummary', REPORT);
  await screen.findByText('예상 수리 금액');
  await press('닫기');
  expect(screen.queryByText(/만족스러우셨나요/) !== null).toBe(opensForm);
});

test('who has rated the estimate is not asked again, and the empty rating arrives before the real one', async () => {
  await open('VehicleInspectSummary', REPORT);
  await screen.findByText('예상 수리 금액');
  await world.next({ path: `${API}/create-empty-feedback`, method: 'POST', hang: true });
  await press('주변 정비소 추천');
  await act(async () => fireEvent.press(screen.getByRole('radio', { name: '5점' })));
  await act(async () => fireEvent.press(screen.getByRole('checkbox', { name: '기타' })));
  fireEvent.changeText(screen.getByLabelText('의견'), '빨라요');
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '평가 보내기' })));
  await act(() => world.release());
  await waitFor(() => expect(screen.queryByText(/만족스러우셨나요/)).not.toBeOnTheScreen());
  const ratings = (await world.calls()).filter(({ path, method }) => method === 'POST' && path.endsWith('feedback'));
  expect(ratings.map(({ path }) => path)).toEqual([`${API}/create-empty-feedback`, `${API}/e-1004/feedback`]);
  await act(async () => navigator.goBack());
  await press('닫기');
  expect(screen.queryByText(/만족스러우셨나요/)).toBeNull();
});
