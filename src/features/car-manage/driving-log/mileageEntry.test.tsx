import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import { kavrinApi } from '@/api/kavrinApi';
import { queryClient } from '@/api/queryClient';
import type { Routes } from '@/core/navigation';
import { createScreenOpener, routeNames } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { carManageScreens } from '../screens';
import { drivingLogApi } from './drivingLogApi';

const openScreen = createScreenOpener(carManageScreens, { as: 'minjun' });
const open = (params: Routes['DrivingLogWrite']) => openScreen('DrivingLogWrite', params);

beforeEach(async () => {
  await world.start({ name: 'owner', now: '2026-12-23T09:00:00+09:00' });
  // The navigator warns about functions among the parameters, but this screen needs its `onSubmit`.
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => act(async () => fireEvent.press(button(name)));
async function type(...keys: string[]) {
  for (const key of keys) await press(key);
}
async function save(name = '기록하기') {
  await waitFor(() => expect(button(name)).toBeEnabled());
  await press(name);
}
const calls = async (pattern: RegExp) =>
  (await act(() => world.calls())).filter(({ method, path }) => pattern.test(`${method} ${path}`));
/** Judges whether a mileage fits the readings around its day. */
const VERIFY = '/api/platform/v2/vehicle/:id/driving-log/verify';

test.each([
  ['digits become a mileage', ['4', '1', '2', '0', '0'], '41,200km', true],
  ['zeros before a number do not count', ['0', '5', '0', '0', '0', '0'], '50,000km', true],
  ['zeros alone cannot be saved', ['00'], '0km', false],
  [
    'an eighth digit is ignored, also as part of "00"',
    ['1', '2', '3', '4', '5', '6', '00', '7', '8'],
    '1,234,567km',
    true,
  ],
  ['the delete key removes a digit', ['5', '0', '0', '0', '0', '9', '지우기'], '50,000km', true],
])('on the keypad %s', async (_, keys, text, canBeSaved) => {
  await open({ isEditable: false, vehicleId: 2001 });
  await type(...keys);
  expect(screen.getByText(text)).toBeTruthy();
  await waitForQueries();
  if (canBeSaved) await waitFor(() => expect(button('기록하기')).toBeEnabled());
  else expect(button('기록하기')).toBeDisabled();
});

test('a reading is saved only after the server’s judgement of exactly this number', async () => {
  await open({ isEditable: false, vehicleId: 2001 });
  await type('4', '1', '2', '0', '0');
  await waitForQueries();
  await world.next({ path: VERIFY, hang: true });
  await press('지우기');
  await press('기록하기');
  expect(await calls(/POST/)).toEqual([]);
  await act(() => world.release());
  // 4,120 km are fewer than the last reading has.
  expect(await screen.findByText(/^이전 기록인 41,032km/)).toBeTruthy();
  await press('기록하기');
  expect(await calls(/POST/)).toEqual([]);
});

test('a reading that the server cannot judge is saved, and only once after two quick presses', async () => {
  await open({ isEditable: false, vehicleId: 2001 });
  await type('4', '1', '2', '0');
  await waitForQueries();
  await world.next({ path: VERIFY, status: 503, times: 9 });
  await press('0');
  await waitForQueries();
  expect(screen.queryByText(/이전 기록/)).toBeNull();
  await waitFor(() => expect(button('기록하기')).toBeEnabled());
  const saveButton = button('기록하기');
  await act(async () => {
    fireEvent.press(saveButton);
    fireEvent.press(saveButton);
  });
  expect(await screen.findByText('주행거리를 기록했어요')).toBeTruthy();
  expect((await calls(/POST/)).map(({ body }) => body)).toEqual([
    { drivingDate: '2026-12-23', cumulativeMileage: 41_200 },
  ]);
  expect(routeNames()).toEqual(['MainBottomTab', 'DrivingLogList']);
});

test('a reading typed before midnight and saved after it belongs to the day on which it was typed', async () => {
  await world.start({ name: 'owner', now: '2026-12-31T23:59:00+09:00' });
  await open({ isEditable: false, vehicleId: 2001 });
  await type('4', '1', '2', '0');
  await world.clock({ now: '2027-01-01T08:00:00+09:00' });
  await type('0');
  expect(screen.getByText('12. 31 목')).toBeTruthy();
  await save();
  expect((await calls(/POST/)).map(({ body }) => body)).toMatchObject([{ drivingDate: '2026-12-31' }]);
});

test('saving sends only the reading: the rest was asked for while it was typed', async () => {
  await open({ isEditable: false, vehicleId: 2001 });
  await type('4', '1', '2', '00');
  await waitForQueries();
  const earlierCalls = await calls(/./);
  await press('기록하기');
  expect(await screen.findByText('주행거리를 기록했어요')).toBeTruthy();
  expect((await calls(/./))[earlierCalls.length]).toMatchObject({ method: 'POST' });
});

/** The newest reading of 김민준's car: 41,032 km on 22 December. */
const NEWEST_ID = 30_045;
const recordPath = `/api/platform/v2/vehicle/2001/driving-log/${NEWEST_ID}`;

test('a stored reading is judged when it moves to another day too: it cannot pass the reading before it', async () => {
  await open({ isEditable: true, vehicleId: 2001, drivingLogId: NEWEST_ID });
  expect(await screen.findByText('41,032km')).toBeTruthy();
  await waitForQueries();
  expect(await calls(/verify/)).toEqual([]);
  await press('12. 22 화');
  // The reading before it has 40,688 km.
  await press('12월 12일 토요일');
  expect(await screen.findByText(/^이후 기록인 40,688km/, { includeHiddenElements: true })).toBeTruthy();
  await press('12월 21일 월요일');
  await press('적용하기');
  // Compared with the reading before it, not with its own old day.
  expect(await screen.findByText('이전 기록보다 344km 더 주행했어요')).toBeTruthy();
  await save('수정하기');
  expect(await screen.findByText('주행 기록을 수정했어요')).toBeTruthy();
  expect((await calls(/PUT/)).map(({ path, body }) => [path, body])).toEqual([
    [recordPath, { drivingDate: '2026-12-21', cumulativeMileage: 41_032 }],
  ]);
});

test.each([
  ['a higher number on an earlier day', '12월 21일 월요일', '5', 41_035, '2026-12-21'],
  ['a lower number on a later day', '12월 23일 수요일, 오늘', '0', 41_030, '2026-12-23'],
])(
  '%s is not refused because of the value that it corrects',
  async (_, day, lastDigit, cumulativeMileage, drivingDate) => {
    await open({ isEditable: true, vehicleId: 2001, drivingLogId: NEWEST_ID });
    await screen.findByText('41,032km');
    await press('12. 22 화');
    await press(day);
    await press('적용하기');
    await screen.findByRole('button', { name: '지우기' });
    await press('지우기');
    // The other readings still count.
    expect(await screen.findByText(/^이전 기록인 40,688km/)).toBeTruthy();
    await press(lastDigit);
    await save('수정하기');
    expect(await screen.findByText('주행 기록을 수정했어요')).toBeTruthy();
    expect((await calls(/PUT/)).map(({ body }) => body)).toEqual([{ drivingDate, cumulativeMileage }]);
  },
);

test('a stored reading that loads late does not replace what the user has typed', async () => {
  await world.next({ path: recordPath, hang: true });
  await open({ isEditable: true, vehicleId: 2001, drivingLogId: NEWEST_ID });
  await type('7', '00');
  await act(() => world.release());
  await waitForQueries();
  expect(screen.getByText('700km')).toBeTruthy();
});

test('a stored reading that cannot load is corrected with the values of the log', async () => {
  await openScreen('DrivingLogList', { vehicleId: 2001 });
  const row = await screen.findByText('41,032km');
  await world.next({ path: recordPath, method: 'GET', status: 400, times: 9 });
  await act(async () => void fireEvent.press(row));
  await waitForQueries();
  expect(screen.getByText('12. 22 화')).toBeTruthy();
  await type('지우기', '5');
  await save('수정하기');
  expect(await screen.findByText('주행 기록을 수정했어요')).toBeTruthy();
  expect((await calls(/PUT/)).map(({ body }) => body)).toEqual([
    { drivingDate: '2026-12-22', cumulativeMileage: 41_035 },
  ]);
});

test('while a reading is being sent, keys do nothing', async () => {
  await open({ isEditable: true, vehicleId: 2001, drivingLogId: NEWEST_ID });
  expect(await screen.findByText('41,032km')).toBeTruthy();
  await type('지우기', '5');
  await world.next({ path: recordPath, method: 'PUT', hang: true });
  await waitFor(() => expect(button('수정하기')).toBeEnabled());
  await act(async () => void fireEvent.press(button('수정하기')));
  await press('지우기');
  expect(screen.getByText('41,035km')).toBeTruthy();
  await act(() => world.release());
  expect(await screen.findByText('주행 기록을 수정했어요')).toBeTruthy();
});

test.each([
  ['today', undefined, '2026-12-23'],
  ['the day of that form', '2026-12-22', '2026-12-22'],
])(
  'opened by another form, the screen hands back the digits as typed and %s, and sends nothing',
  async (_, date, day) => {
    const onSubmit = jest.fn();
    await open({ isEditable: false, vehicleId: 2001, date, onSubmit });
    await type('0', '5', '0', '0', '0', '0');
    await save();
    expect(onSubmit).toHaveBeenCalledWith({ mileage: '050000', date: day });
    expect(await calls(/POST/)).toEqual([]);
  },
);

test('the number of a stored expense is not refused because of the one that it replaces', async () => {
  const onSubmit = jest.fn();
  // The expense's own reading is the newest one of the log.
  const oldReading = { drivingDate: '2026-12-22', cumulativeMileage: 41_032 };
  await open({ isEditable: false, vehicleId: 2001, date: '2026-12-23', oldReading, onSubmit });
  await type('4', '1', '00', '0');
  await save();
  expect(onSubmit).toHaveBeenCalledWith({ mileage: '41000', date: '2026-12-23' });
});

test('a press that still waits for the judgement does nothing once the user has gone back', async () => {
  const onSubmit = jest.fn();
  await open({ isEditable: false, vehicleId: 2001, onSubmit });
  await type('4', '1', '2', '0');
  await waitForQueries();
  await world.next({ path: VERIFY, hang: true });
  await press('0');
  await act(async () => void fireEvent.press(button('기록하기')));
  await press('뒤로 가기');
  await act(() => world.release());
  await waitForQueries();
  expect(onSubmit).not.toHaveBeenCalled();
});

/** Links the main car with its maker's service, which then reports a mileage of 41,258 km. */
async function connectMainCar() {
  await world.signIn();
  await kavrinApi.driver.updateConnectedData(2001);
}

test.each([
  ['the main car', true, 2001],
  ['another car', false, 2002],
])('the mileage that the main car has reported is offered for %s: %s', async (_, isOffered, vehicleId) => {
  await connectMainCar();
  await open({ isEditable: false, vehicleId });
  if (!isOffered) {
    // The report must have come, or its absence from the screen would prove nothing.
    const mileageQuery = { queryKey: ['connected_cumulative_mileage', 2001] };
    await waitFor(() =>
      expect(queryClient.getQueriesData(mileageQuery)).toEqual([[mileageQuery.queryKey, expect.anything()]]),
    );
    await waitForQueries();
    expect(screen.queryByText('41,258km')).toBeNull();
    return;
  }
  const reported = await screen.findByText('41,258km');
  await act(async () => fireEvent.press(reported));
  expect(screen.getByText('12. 23 오늘')).toBeTruthy();
  expect(screen.getAllByText('41,258km')).toHaveLength(2);
  await waitFor(() => expect(button('기록하기')).toBeEnabled());
});

test('the mileage that the car reports today is not offered for an expense of another day', async () => {
  await connectMainCar();
  await open({ isEditable: false, vehicleId: 2001, date: '2026-12-22', onSubmit: jest.fn() });
  await waitFor(() => expect(queryClient.getQueryData(['connected_cumulative_mileage', 2001])).toBeTruthy());
  await waitForQueries();
  expect(screen.queryByText('41,258km')).toBeNull();
  await press('12. 22 화');
  await press('12월 23일 수요일, 오늘');
  await press('적용하기');
  expect(await screen.findByText('41,258km')).toBeTruthy();
});

test('a reading that is corrected after a lost answer replaces the first try', async () => {
  await open({ isEditable: false, vehicleId: 2001 });
  await type('4', '1', '2', '00');
  await world.next({ path: '/api/platform/v2/vehicle/2001/driving-log', method: 'POST', drop: true, acts: true });
  await save();
  await press('확인');
  await type('지우기', '5');
  await save();
  expect(await screen.findByText('주행거리를 기록했어요')).toBeTruthy();
  const { payload } = await drivingLogApi.getDrivingLog({ vehicleId: 2001, page: 0, size: 2 });
  expect(payload.content.map(({ cumulativeMileage }) => cumulativeMileage)).toEqual([41_205, 41_032]);
});

test('a reading whose answer came too late is not recorded twice', async () => {
  const send = drivingLogApi.createDrivingLog;
  jest.spyOn(drivingLogApi, 'createDrivingLog').mockImplementation(async (reading) => {
    await send(reading);
    throw new AxiosError('', 'ETIMEDOUT');
  });
  await open({ isEditable: false, vehicleId: 2001 });
  await type('5', '00', '00');
  await save();
  expect(await screen.findByText('주행거리를 기록했어요')).toBeTruthy();
  expect(await calls(/POST/)).toHaveLength(1);
});

test('a judgement that comes late leaves the open calendar at the month to which the user has gone', async () => {
  await open({ isEditable: true, vehicleId: 2001, drivingLogId: NEWEST_ID });
  await screen.findByText('41,032km');
  await world.next({ path: VERIFY, hang: true });
  await press('지우기');
  await press('12. 22 화');
  await press('이전 달');
  await act(() => world.release());
  expect(await screen.findByText(/^이전 기록인/, { includeHiddenElements: true })).toBeTruthy();
  expect(screen.getByText('2026년 11월')).toBeTruthy();
});
