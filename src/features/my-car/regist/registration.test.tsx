import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { kavrinApi } from '@/api/kavrinApi';
import { myCarsQuery } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import type { CarRegistParam, MyCar } from '@/api/rest/driver.types';
import { IS_SIGN_UP_PROCESS, state } from '@/core/atoms';
import { navigator, push } from '@/core/navigation';
import { signOut } from '@/features/account/session/signOut';
import { simulateBackKey } from '../../../../test/backKey';
import { createScreenOpener, routeNames } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { myCarScreens } from '../screens';

const open = createScreenOpener(myCarScreens, { as: 'minjun' });
const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const calls = async (pattern: RegExp) =>
  (await world.calls())
    .filter(({ method, path }) => pattern.test(`${method} ${path}`))
    .map(({ method, path }) => `${method} ${path}`);
async function lookUp(plateNumber: string, owner: string, additionalProcess?: 'connected') {
  await open('CarRegistOwnerInput', { plateNumber, additionalProcess });
  fireEvent.changeText(screen.getByPlaceholderText('개인 소유자명을 입력해주세요'), owner);
  await press('조회하기');
}

const lookups = '/api/vehicle/v1/used-vehicles';
const MISMATCH = /일치하지 않는 소유자명/;
// `times: 4`: without an answer, or after a 5xx, the look-up is repeated three times.
test.each([
  ['a wrong owner', '34나5678', '이서연', undefined, MISMATCH],
  ['a deregistered car', '45라6789', '이서연', undefined, MISMATCH],
  ['a refusal', '34나5678', '김민준', { path: lookups, status: 404 }, MISMATCH],
  ['a session that has run out', '34나5678', '김민준', { path: lookups, status: 401 }, '오류가 발생했어요'],
  ['a broken connection', '34나5678', '김민준', { path: lookups, drop: true, times: 4 }, '오류가 발생했어요'],
  ['too many look-ups', '34나5678', '김민준', { path: lookups, status: 429 }, '오류가 발생했어요'],
  ['an error of the server', '34나5678', '김민준', { path: lookups, status: 503, times: 4 }, '오류가 발생했어요'],
  ['a reply without a car', '34나5678', '김민준', { path: lookups, body: { data: {} } }, MISMATCH],
  ['a reply without data', '34나5678', '김민준', { path: lookups, body: { data: null } }, MISMATCH],
  ['an empty record', '34나5678', '김민준', { path: lookups, body: { data: { rst_code: 1, cardata: {} } } }, MISMATCH],
])('after %s no car is registered, and the user sees why', async (_, plate, owner, nextAnswer, text) => {
  if (nextAnswer) await world.next(nextAnswer);
  await lookUp(plate, owner);
  expect(await screen.findByText(text)).toBeTruthy();
  expect(await calls(/POST .*vehicles/)).toEqual([]);
});

test('a look-up that is still running at the sign-out shows nothing afterwards', async () => {
  await world.next({ path: lookups, hang: true });
  await open('CarRegistOwnerInput', { plateNumber: '34나5678' });
  fireEvent.changeText(screen.getByPlaceholderText('개인 소유자명을 입력해주세요'), '김민준');
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '조회하기' })));
  await act(() => signOut());
  await act(() => world.release());
  await waitForQueries();
  expect([routeNames(), screen.queryByText('오류가 발생했어요')]).toEqual([['MainBottomTab'], null]);
});

test('a listed car is refused without a request, and a refusal by the server shows the same text', async () => {
  await lookUp('123가4567', '김민준');
  expect(screen.getByText('이미 등록된 차량입니다')).toBeTruthy();
  expect(await calls(/used-vehicles|POST .*vehicles/)).toEqual([]);
  await press('확인');
  // The list has this plate with another owner only. So the app looks the car up, finds it (`rst_code` 1) and sends it
  // to the server, which compares plates alone.
  const cardata = { cho: 1, makerno: 1, modelno: '101', seriesno: '10101' };
  await world.next({ path: lookups, body: { data: { rst_code: 1, cardata } } });
  fireEvent.changeText(screen.getByPlaceholderText('개인 소유자명을 입력해주세요'), '김민');
  await press('조회하기');
  expect(await screen.findByText('이미 등록된 차량입니다')).toBeTruthy();
  expect(await calls(/POST .*vehicles/)).toHaveLength(1);
});

test('a used car that its seller still has in another account is refused with a way out', async () => {
  await open('CarRegistOwnerInput', { plateNumber: '68나9012' }, { as: 'seoyeon' });
  fireEvent.changeText(screen.getByPlaceholderText('개인 소유자명을 입력해주세요'), '이서연');
  await press('조회하기');
  expect(await screen.findByText(/^다른 계정에 등록된 차예요/)).toBeTruthy();
});

test('the wait for a found car lasts until it is registered', async () => {
  await world.next({ path: '/api/driver/vehicles', method: 'POST', hang: true });
  await open('CarRegistOwnerInput', { plateNumber: '34나5678' });
  fireEvent.changeText(screen.getByPlaceholderText('개인 소유자명을 입력해주세요'), '김민준 ');
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: '조회하기' })));
  await waitFor(async () => expect(await calls(/POST .*vehicles/)).toHaveLength(1));
  expect(screen.getByText(/^내 차 정보를 가져올게요/)).toBeTruthy();
  await act(() => world.release());
  expect(await screen.findByText('내 차 관리 시작하기')).toBeTruthy();
  expect(screen.queryByText(/^내 차 정보를 가져올게요/)).toBeNull();
});

test('a car that the server refuses as already registered then appears in the list', async () => {
  await open('CarRegistOwnerInput', { plateNumber: '34나5678' });
  await kavrinApi.driver.registMyCar({ vehicleNumber: '34나5678', owner: '김민준' } as CarRegistParam);
  fireEvent.changeText(screen.getByPlaceholderText('개인 소유자명을 입력해주세요'), '김민준');
  await press('조회하기');
  expect(await screen.findByText('이미 등록된 차량입니다')).toBeTruthy();
  await waitForQueries();
  expect(queryClient.getQueryData(myCarsQuery.queryKey)?.[0]).toMatchObject({ vehicleNumber: '34나5678' });
});

test.each([
  ['presses again', () => press('조회하기')],
  [
    'leaves and begins anew',
    async () => {
      await act(async () => navigator.goBack());
      await act(async () => push('CarRegistOwnerInput', { plateNumber: '34나5678' }));
      fireEvent.changeText(await screen.findByPlaceholderText('개인 소유자명을 입력해주세요'), '김민준');
      await press('조회하기');
    },
  ],
])('a user who %s after a lost answer registers the car only once', async (_, tryAgain) => {
  await world.next({ path: '/api/driver/vehicles', method: 'POST', drop: true, acts: true });
  await lookUp('34나5678', '김민준');
  expect(await screen.findByText('오류가 발생했어요')).toBeTruthy();
  await waitForQueries();
  await press('확인');
  await tryAgain();
  expect(await screen.findByText('내 차 관리 시작하기')).toBeTruthy();
  expect(await calls(/POST .*vehicles/)).toHaveLength(1);
});

test('a missing logo does not keep a found car from being registered', async () => {
  await world.next({ path: '/api/vehicle/v1/brands/:id', status: 500 });
  await lookUp('34나5678', '김민준');
  expect(await screen.findByText('내 차 관리 시작하기')).toBeTruthy();
  const [registrationCall] = (await world.calls()).filter(
    ({ method, path }) => method === 'POST' && path === '/api/driver/vehicles',
  );
  expect(registrationCall?.body).toMatchObject({
    status: 'OWN',
    owner: '김민준',
    vehicleNumber: '34나5678',
    makerId: 5,
    gradeName: '2.0 디젤 프리미엄',
    vehicleBrandLogoPath: '',
    officialFuelEconomy: '14.1',
    fuelType: 'DIESEL',
    // The beginning of 2 August in Korea.
    firstRegistedDate: '2022-08-01T15:00:00.000Z',
  });
  expect(routeNames()).toEqual(['MainBottomTab', 'CarRegistOwnerInput', 'CarRegistComplete']);
});

test('a car of which the registry knows neither origin nor grade can be registered', async () => {
  const cardata = { makername: '현대', makerno: '5', modelname: '포터', modelno: '77', seriesno: null };
  await world.next({ path: lookups, body: { data: { rst_code: 1, cardata } } });
  await world.next({ path: '/api/vehicle/v1/brands/:id', body: { data: { logoImage: '/logo.png', cho: 2 } } });
  await lookUp('34나5678', '김민준');
  expect(await screen.findByText('내 차 관리 시작하기')).toBeTruthy();
  const registrationCall = (await world.calls()).find(
    ({ method, path }) => method === 'POST' && path === '/api/driver/vehicles',
  );
  expect(registrationCall?.body).toMatchObject({
    // The brand tells that it is an imported one.
    cho: 2,
    makerId: 5,
    modelId: 77,
    gradeName: '',
    gradeId: 0,
    vehicleBrandLogoPath: '/logo.png',
  });
});

test.each([
  ['to the tabs, as its button does', undefined, ['MainBottomTab']],
  ['to the link with the maker that follows', 'connected', ['MainBottomTab', 'ConnectedEvent', 'GNBMyCarConnected']],
] as const)('the back key leads from a registered car %s', async (_, additionalProcess, routes) => {
  const pressBack = simulateBackKey();
  await lookUp('157다2468', '김민준', additionalProcess);
  await screen.findByText('내 차 관리 시작하기');
  await pressBack();
  expect(routeNames()).toEqual(routes);
});

test.each([
  ['a Kia can be connected', '157다2468', '김민준', ['ConnectedEvent', 'GNBMyCarConnected', 'CarRegistComplete']],
  ['a BMW cannot: only the page about the service opens', '208하1357', '현대캐피탈㈜', ['ConnectedEvent']],
])('after a registration for the connected service, %s', async (_, plate, owner, screensAboveTabs) => {
  await lookUp(plate, owner, 'connected');
  await waitFor(() => expect(routeNames()).toEqual(['MainBottomTab', ...screensAboveTabs]));
  expect(screen.queryAllByText(/^차량을 등록했어요/)).toHaveLength(screensAboveTabs.length === 1 ? 1 : 0);
});

test.each([
  ['during a sign-up leads to its last step', true, ['LoginSignUpAdditionalInfo']],
  ['after a sign-up that a link to a tab has ended leads to the tabs', true, []],
  ['without a sign-up leads to the tabs', false, []],
] as const)('the X %s', async (_, isSignUp, stepsBelow) => {
  state.set(IS_SIGN_UP_PROCESS, isSignUp);
  await open('CarRegistManual');
  const stack = ['MainBottomTab', ...stepsBelow];
  const routes = [...stack, 'CarRegistManual'].map((name) => ({ name }));
  await act(async () => navigator.reset({ index: routes.length - 1, routes } as never));
  await press('닫기');
  await press('계속하기');
  expect(routeNames()).toEqual([...stack, 'CarRegistManual']);
  await press('닫기');
  await press('그만하기');
  expect(routeNames()).toEqual(stack);
  expect(state.get(IS_SIGN_UP_PROCESS)).toBe(false);
});

const choose = async (field: RegExp, row: string) => {
  await press(field);
  const choice = await screen.findByText(row);
  await act(async () => fireEvent.press(choice));
};

test('going on to the tab after a sign-up’s first car ends the sign-up', async () => {
  state.set(IS_SIGN_UP_PROCESS, true);
  await lookUp('34나5678', '김민준');
  await screen.findByText('내 차 관리 시작하기');
  await press('내 차 관리 시작하기');
  expect(routeNames()).toEqual(['MainBottomTab']);
  expect(state.get(IS_SIGN_UP_PROCESS)).toBe(false);
});

test('by hand: a choice clears the later ones', async () => {
  await open('CarRegistManual');
  await choose(/^브랜드/, '현대');
  await choose(/^차량 모델/, '코나');
  await choose(/^브랜드/, '기아');
  // The field for the grade only shows while a model is chosen.
  expect(screen.queryByText('세부 모델')).toBeNull();
  await choose(/^차량 모델/, '레이');
  await choose(/^세부 모델/, 'EV 에어');
  await choose(/^연료 타입/, '전기');
  expect(screen.getByText('전기차')).toBeTruthy();
});

/** Presses "등록하기" in the sheet for the plate: the form below it has a button of the same name. */
const send = () =>
  act(async () => fireEvent.press(screen.getAllByRole('button', { name: '등록하기' }).at(-1) as never));
const fillInAndSend = async (plateNumber: string, ...choices: [RegExp, string][]) => {
  for (const [field, row] of choices) await choose(field, row);
  await press('등록하기');
  fireEvent.changeText(screen.getByPlaceholderText('123가1234'), plateNumber);
  await send();
};
const KONA: [RegExp, string][] = [
  [/^브랜드/, '현대'],
  [/^차량 모델/, '코나'],
  [/^세부 모델/, '1.6 터보 모던'],
  [/^연료 타입/, '휘발유'],
];
const RAY: [RegExp, string][] = [
  [/^브랜드/, '기아'],
  [/^차량 모델/, '레이'],
  [/^세부 모델/, 'EV 에어'],
  [/^연료 타입/, '전기'],
];

test('by hand: a registration that fails half-way creates no second car', async () => {
  await open('CarRegistManual');
  await world.next({ path: '/api/driver/vehicles/:id', method: 'PATCH', status: 500 });
  await fillInAndSend('77버7777', ...RAY);
  await screen.findByText('오류가 발생했어요');
  await press('확인');
  await send();
  await screen.findByText('내 차 관리 시작하기');
  // Back in the form, the user registers another car.
  await act(async () => navigator.goBack());
  await fillInAndSend('88서8888');
  await screen.findByText('내 차 관리 시작하기');
  expect(await calls(/POST .*vehicles|PATCH/)).toEqual([
    'POST /api/driver/vehicles',
    'PATCH /api/driver/vehicles/2003',
    'PATCH /api/driver/vehicles/2003',
    'POST /api/driver/vehicles',
    'PATCH /api/driver/vehicles/2004',
  ]);
  const { data } = await kavrinApi.driver.getMyCars();
  expect(data.find(({ isMainCar }) => isMainCar)).toMatchObject({ vehicleNumber: '88서8888', modelName: '레이' });
});

test.each([
  ['described anew', '77버7777'],
  ['given another plate', '88서8888'],
])('a car that is %s after a lost answer is stored once, as it was described last', async (_, plate) => {
  await open('CarRegistManual');
  await world.next({ path: '/api/driver/vehicles', method: 'POST', drop: true, acts: true });
  await fillInAndSend('77버7777', ...KONA);
  await screen.findByText('오류가 발생했어요');
  await press('확인');
  // Until the dialog has gone, the form below takes no press.
  await waitFor(() => expect(screen.queryByText('오류가 발생했어요')).not.toBeOnTheScreen());
  await press('닫기');
  await waitFor(() => expect(screen.queryByPlaceholderText('123가1234')).not.toBeOnTheScreen());
  await fillInAndSend(plate, ...RAY);
  await screen.findByText('내 차 관리 시작하기');
  const { data } = await kavrinApi.driver.getMyCars();
  expect(data.slice(2)).toMatchObject([
    { vehicleNumber: plate, makerName: '기아', modelName: '레이', gradeName: 'EV 에어', fuelType: 'ELECTRICITY' },
  ]);
});

test('an older car of the same plate stays as it is when the answer to a registration by hand is lost', async () => {
  await open('CarRegistManual');
  await world.next({ path: '/api/driver/vehicles', method: 'POST', drop: true });
  await fillInAndSend('123가4567', ...RAY);
  await screen.findByText('오류가 발생했어요');
  await press('확인');
  await send();
  expect(await screen.findByText('이미 등록된 차량입니다')).toBeTruthy();
  const { data } = await kavrinApi.driver.getMyCars();
  expect(data).toMatchObject([{ modelName: '아반떼 (CN7)' }, { vehicleId: 2002 }]);
});

test("a late reply never offers another maker's models", async () => {
  await open('CarRegistManual');
  await world.next({ path: '/api/vehicle/v1/models', hang: true });
  await choose(/^브랜드/, '현대');
  await choose(/^브랜드/, '기아');
  await press(/^차량 모델/);
  expect(await screen.findByText('모닝')).toBeTruthy();
  await act(() => world.release());
  await waitForQueries();
  expect(screen.queryByText('코나')).toBeNull();
  expect(screen.getByText('모닝')).toBeTruthy();
});

test.each([1998, '1998', '1,998', '1,998cc'])('an engine of %j reads "1,998cc"', async (displacement) => {
  await world.signIn('minjun');
  const { data } = await kavrinApi.driver.getMyCars();
  await open('CarRegistComplete', { registedCar: { ...data[0], displacement } as MyCar });
  expect(await screen.findByText('1,998cc')).toBeTruthy();
});
