import { act, fireEvent, screen } from '@testing-library/react-native';
import { queryClient } from '@/api/queryClient';
import { dayjs } from '@/core/date';
import { navigator } from '@/core/navigation';
import { opener } from '../../../../test/open';
import { world } from '../../../../test/world';
import { insuranceScreens } from '../screens';

const open = opener(insuranceScreens, { as: 'minjun' });
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const ask = async () => {
  await press(/^배터리 충전/);
  await press('고장 출동 신청하기');
};
const DISPATCH = '/api/newcar/v1/driver/insurance/hyundai';
const INFO = '/api/newcar/v1/driver/insurance/info/:id';
const COUNT = '/api/newcar/v1/driver/insurance/hicarCnt/:id';
const sent = async () => (await world.calls()).filter(({ path }) => path === DISPATCH);
const refused = (szMsgType?: string) => ({
  path: DISPATCH,
  body: { success: true, payload: { szRetCode: '0', szMsgType } },
});
const FAILED = '출동 요청에\n실패 하였습니다';

test.each([
  ['accepted', undefined, '김민준님\n접수가 완료되었습니다!'],
  ['refused for the network', refused(' 5 '), FAILED],
  ['refused for the place', refused('1'), '현재 고객님의 위치를\n찾을 수 없습니다'],
  ['refused for the place with the other code', refused('3  '), '현재 고객님의 위치를\n찾을 수 없습니다'],
  ['refused for an unknown reason', refused('77'), FAILED],
  ['refused without a reason', refused(), FAILED],
  ['unanswered', { path: DISPATCH, status: 500 }, FAILED],
])('a request that is %s shows the matching result', async (_, plan, title) => {
  await open('GNBInsuranceSponsoredEmergency');
  await screen.findByText('고장출동 신청이 2회 남았습니다.');
  if (plan) await world.next(plan);
  await ask();
  expect(await screen.findByText(title)).toBeTruthy();
});

test('with no requests left none is sent, and the user is told why', async () => {
  await world.next({ path: COUNT, body: { success: true, payload: { totalCnt: 2, usedCnt: 2 } } });
  await open('GNBInsuranceSponsoredEmergency');
  await screen.findByText('고장출동 신청이 0회 남았습니다.');
  await ask();
  expect(screen.getByText('고장출동 서비스\n신청 횟수를 전부 사용하셨습니다')).toBeTruthy();
  expect(await sent()).toHaveLength(0);
});

test('a request can be sent when the number of requests left does not load', async () => {
  await world.next({ path: COUNT, status: 400 });
  await open('GNBInsuranceSponsoredEmergency');
  await screen.findByText(/불러오지 못했어요/);
  // As after an outage, the number loads again; this time no answer comes.
  await world.next({ path: COUNT, hang: true });
  await act(async () => void queryClient.refetchQueries());
  await ask();
  expect(await screen.findByText(/접수가 완료/)).toBeTruthy();
});

test('a request whose answer was lost is not sent twice, also if it was the last one left', async () => {
  await open('GNBInsuranceSponsoredEmergency');
  await screen.findByText(/2회 남았습니다/);
  await world.next({ path: DISPATCH, drop: true });
  // The insurer has received the request all the same.
  await world.next({ path: COUNT, body: { success: true, payload: { totalCnt: 2, usedCnt: 2 } } });
  await ask();
  await screen.findByText(FAILED);
  // The server's clock and the phone's need not agree.
  const calledAt = dayjs().subtract(9, 'hour').toISOString();
  await world.next({
    path: INFO,
    body: { success: true, payload: { req_list: [{ request_code: 1, call_date: calledAt }] } },
  });
  await press('다시 요청하기');
  await screen.findByText(/0회 남았습니다/);
  await press('고장 출동 신청하기');
  expect(await screen.findByText(/접수가 완료/)).toBeTruthy();
  expect(await sent()).toHaveLength(1);
});

test.each([
  ['not sent again from a page that opens minutes later', {}, 5, 1],
  ['not sent again either if the earlier requests could not be read before it', { status: 400 }, 5, 1],
  ['sent again for another breakdown hours later', {}, 300, 2],
])('a request whose answer was lost is %s', async (_, plan, minutes, times) => {
  const page = await open('GNBInsuranceSponsoredEmergency');
  await world.next({ path: INFO, ...plan });
  await world.next({ path: DISPATCH, drop: true, acts: true });
  await ask();
  await screen.findByText(FAILED);
  await world.clock({ advanceSeconds: minutes * 60 });
  await page.unmountAsync();
  await open('GNBInsuranceSponsoredEmergency');
  await ask();
  expect(await screen.findByText(/접수가 완료/)).toBeTruthy();
  expect(await sent()).toHaveLength(times);
});

test.each([
  ['accepted', {}, '고장출동 접수가 완료되었습니다!'],
  ['refused', refused(), '오류가 발생했어요'],
])('a user who has left the page learns that the request was %s', async (_, plan, told) => {
  await open('GNBInsuranceSponsoredEmergency');
  await screen.findByText(/2회 남았습니다/);
  await press(/^배터리 충전/);
  await world.next({ path: DISPATCH, hang: true, ...plan });
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '고장 출동 신청하기' })));
  await act(async () => navigator.goBack());
  await act(() => world.release());
  expect(await screen.findByText(told)).toBeTruthy();
});

test('a request waits until the user’s phone number has loaded', async () => {
  await world.next({ path: '/api/auth/auth/profile', hang: true });
  await open('GNBInsuranceSponsoredEmergency');
  await screen.findByText(/2회 남았습니다/);
  await press(/^배터리 충전/);
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '고장 출동 신청하기' })));
  await act(() => world.release());
  expect(await screen.findByText(/접수가 완료/)).toBeTruthy();
  expect((await sent()).map(({ body }) => body)).toEqual([expect.objectContaining({ phone_no: '01023456789' })]);
});

test('when the car cannot be loaded the user is offered the telephone', async () => {
  await world.next({ path: '/api/driver/vehicles', status: 400, times: 99 });
  await open('GNBInsuranceSponsoredEmergency');
  await screen.findByText(/불러오지 못했어요/);
  await ask();
  expect(await screen.findByText(FAILED)).toBeTruthy();
  expect(screen.getByRole('button', { name: '전화 접수하기' })).toBeTruthy();
});

test('without a car no request is made, and the user is asked to register one', async () => {
  await open('GNBInsuranceSponsoredEmergency', undefined, { as: 'seoyeon' });
  await ask();
  expect(await screen.findByRole('button', { name: '차량 등록하기' })).toBeTruthy();
  expect((await world.calls()).filter(({ path }) => path.includes('/v1/driver/insurance/'))).toEqual([]);
});
