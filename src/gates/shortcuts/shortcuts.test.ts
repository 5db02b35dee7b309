import { loadMyCars } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { dialogHost } from '@/core/dialog';
import { navigator } from '@/core/navigation';
import { signInSheet } from '@/core/signInSheet';
import { links } from '@/platform/links';
import { world } from '../../../test/world';
import { CarRegistRequiredModal } from '../CarRegistRequiredModal';
import { openShortcut } from './openShortcut';
import { OutLink } from './outLinks';

const dispatch = jest.spyOn(navigator, 'dispatch').mockImplementation(() => {});
jest.spyOn(navigator, 'isReady').mockReturnValue(true);
const rootState = jest.spyOn(navigator, 'getRootState');
const askToRegister = jest.spyOn(CarRegistRequiredModal, 'open').mockImplementation(() => {});
const askToSignIn = jest.fn();
const openDialog = jest.fn();
signInSheet.mount(askToSignIn);
dialogHost.mount(openDialog);

/** Permission prompts with these answers, "granted" by default. */
const promptsWith = (answers: Record<string, string> = {}) => ({
  requestPermission: jest.fn(async (key: string) => ({ name: `<${key}>`, status: answers[key] ?? 'granted' })),
  setPermissionRequiredParams: jest.fn(),
});
const openedRoutes = () => dispatch.mock.calls.map(([action]) => (action as { payload: unknown }).payload);

beforeEach(() => {
  queryClient.clear();
  jest.clearAllMocks();
  rootState.mockReturnValue(undefined as never);
});

test('a signed-out user sees the sign-in sheet, the sign-in page or the screen, as the shortcut says', async () => {
  expect(await openShortcut('ExpenditureLogList', 'screen')).toBe(false);
  expect(await openShortcut('AutoRetail', 'screen')).toBe(false);
  expect(await openShortcut('NewCarChoiceBrandInConsulting', 'screen', { requestType: 'consulting' })).toBe(false);
  expect(askToSignIn.mock.calls).toMatchObject([
    [{ title: '로그인하고 내 차 관리 시작하세요' }],
    [
      {
        title: '서비스 이용을 위해 로그인해주세요',
        skipProcess: { tab: 'new-car', nextScreen: 'NewCarPurchaseSelectBrand' },
      },
    ],
    [{ skipProcess: { nextScreen: 'NewCarPurchaseSelectBrand', params: { requestType: 'consulting' } } }],
  ]);
  expect(openedRoutes()).toEqual([]);
  expect(await openShortcut('NotificationSetting', 'screen')).toBeUndefined();
  expect(await openShortcut('ContentsTab', 'screen')).toBe(true);
  expect(openedRoutes()).toMatchObject([{ name: 'LoginSelectType' }, { name: 'ContentsTab' }]);
});

test('a car owner reaches the screen, also when the cars load slowly; others are asked to register a car', async () => {
  await world.signIn('minjun');
  await world.next({ path: '/api/driver/vehicles', delayMs: 50 });
  expect(await openShortcut('MyCarMileage', 'screen')).toBe(true);
  expect(askToRegister).not.toHaveBeenCalled();
  const [{ params }] = openedRoutes() as [{ params: { vehicleId: number } }];
  expect(params.vehicleId).toEqual(expect.any(Number));

  queryClient.clear();
  await world.start({ name: 'newaccount' });
  const [account] = (await world.look()).accounts;
  await world.signIn(account?.mail as never);
  // A user who has opened another screen meanwhile is not asked.
  await world.next({ path: '/api/driver/vehicles', hang: true });
  void openShortcut('MyCarMileage', 'screen');
  await openShortcut('ContentsTab', 'screen');
  await world.release();
  await loadMyCars();
  expect(askToRegister).not.toHaveBeenCalled();
  for (const id of ['MyCarMileage', 'MyCarInfo', 'InsuranceDetail', 'RegistInsurance', 'ExpenditureLogList'] as const) {
    askToRegister.mockClear();
    expect(await openShortcut(id, 'screen')).toBe(false);
    expect(askToRegister).toHaveBeenCalledTimes(1);
  }
});

test('if the cars cannot be loaded, the network-error dialog opens, not the screen or the car sheet', async () => {
  await world.signIn('minjun');
  await world.next({ path: '/api/driver/vehicles', status: 400 });
  expect(await openShortcut('ExpenditureLogList', 'screen')).toBe(false);
  expect([askToRegister.mock.calls, openedRoutes()]).toEqual([[], []]);
  expect(openDialog).toHaveBeenCalledWith(expect.objectContaining({ title: '오류가 발생했어요' }));
});

test('the user is asked for every permission and told which are refused; access to some photos is enough', async () => {
  state.set(USER_ACCESS_TOKEN, 'token');
  const refusedPrompts = promptsWith({ CAMERA: 'denied', ALBUM: 'blocked' });
  expect(await openShortcut('AiInspection', 'screen', undefined, refusedPrompts)).toBe(false);
  expect(refusedPrompts.setPermissionRequiredParams).toHaveBeenCalledWith({
    visible: true,
    serviceName: 'AI수리견적 서비스 이용을',
    permissionName: '<CAMERA>, <ALBUM>',
  });
  expect(await openShortcut('AiInspection', 'screen', undefined, promptsWith({ ALBUM: 'limited' }))).toBe(true);
});

test('a partner’s page that needs the user’s data opens the identity check, after the permissions', async () => {
  await world.start({ name: 'newaccount' });
  const [account] = (await world.look()).accounts;
  await world.signIn(account?.mail as never);
  // The rental page asks for the location, but opens without it too.
  const refusedPrompts = promptsWith({ LOCATION: 'denied' });
  expect(await openShortcut('RentACar', 'webview', undefined, refusedPrompts)).toBe(false);
  expect(refusedPrompts.requestPermission).toHaveBeenCalledWith('LOCATION');
  expect(openedRoutes()).toMatchObject([{ name: 'UserPhoneAuth', params: { linkItem: 'RentACar' } }]);

  await world.start({ name: 'owner' });
  queryClient.clear();
  await world.signIn('minjun');
  expect(await openShortcut('RentACar', 'webview', undefined, promptsWith())).toBe(true);
});

test('the shop opens in the system’s browser; unknown ids open nothing', async () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  expect(await openShortcut('ExtinguisherStore', 'webview')).toBe(false);
  expect(open).toHaveBeenCalledWith(OutLink.ExtinguisherStore?.url);
  expect(await openShortcut('kavrinEvent', 'screen')).toBeUndefined();
  expect(await openShortcut('constructor', 'webview')).toBeUndefined();
  expect(openedRoutes()).toEqual([]);
});

test('two quick taps open a screen once, also a screen with tabs of its own', async () => {
  const tap = () => openShortcut('ContentsTab', 'screen');
  await tap();
  rootState.mockReturnValue({ routes: [{ name: 'MainBottomTab' }, { name: 'ContentsTab' }] } as never);
  await tap();
  // NAVIGATE goes back to the screen that is already open; a second PUSH would open a copy of it.
  expect(dispatch.mock.calls.map(([action]) => (action as { type: string }).type)).toEqual(['PUSH', 'NAVIGATE']);
});

test('a shortcut to a tab opens tabs only, never a screen without its gates', async () => {
  expect(await openShortcut('GNBTab', 'tab')).toBeUndefined();
  expect(await openShortcut('GNBUserProfile', 'tab')).toBeUndefined();
  expect(openedRoutes()).toMatchObject([{ name: 'MainBottomTab', params: { screen: 'GNBTab' }, pop: true }]);
});
