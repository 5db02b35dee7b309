import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { setAuthorization } from '@/api/clients';
import { kavrinApi } from '@/api/kavrinApi';
import { myCarsQuery } from '@/api/queries/myCars';
import { queryClient } from '@/api/queryClient';
import type { MyCar } from '@/api/rest/driver.types';
import { runWrite } from '@/api/write';
import { appStorage } from '@/core/appStorage';
import { accountSettings, IS_APP_BOOTED, state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { dialogHost } from '@/core/dialog';
import { endSession } from '@/features/account/session/signOut';
import { autoEntry } from '@/platform/autoEntry';
import { lifecycle } from '@/platform/lifecycle';
import type { AppState } from '@/platform/lifecycle.types';
import { permissions } from '@/platform/permissions';
import { tokenFor } from '../../../../backend/runningWorlds';
import { waitForQueries } from '../../../../test/waitForQueries';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { AutoEntry } from './AutoEntry';
import { settingWrite } from './phoneCopy';
import { initializeForegroundService } from './service';
import { useAutoWrite } from './useAutoWrite';

/** The user's settings, with both switches. */
const SETTING_READ = '/api/vehicle/v2/driver/account/detail';
const SETTING_WRITE = '/api/vehicle/v2/driver/account/detail/:id';
let isRunning = false;
let hasNoticeAccess = true;

/** An Android phone on which notifications are allowed. */
Object.assign(autoEntry, {
  isAvailable: true,
  hasNoticeAccess: async () => hasNoticeAccess,
  isRunning: async () => isRunning,
  async start() {
    isRunning = true;
  },
  async stop() {
    isRunning = false;
  },
});
const checkPermission = jest.spyOn(permissions, 'check').mockResolvedValue('granted');
let emitAppState = (_: AppState) => {};
jest.spyOn(lifecycle, 'on').mockImplementation((listener) => {
  emitAppState = listener;
  return () => {};
});
const openDialog = jest.spyOn(dialogHost, 'open').mockImplementation(() => {});

const loadSetting = async () => (await kavrinApi.account.getUserSetting()).payload;

/** `AutoEntry` is mounted beside the screens, as in the app. */
const App = ({ children }: { children: ReactNode }) => (
  <withQueryClient.wrapper>
    <AutoEntry />
    {children}
  </withQueryClient.wrapper>
);

async function open() {
  const { result, unmount } = renderHook(useAutoWrite, { wrapper: App });
  await waitForQueries();
  return {
    close: unmount,
    hook: () => result.current,
    status: () => [result.current.autoWriteOnOffSetting, result.current.autoWriteTypeSetting, isRunning],
    change: (changes: Parameters<typeof result.current.setAutoWriteOnOff>[0]) =>
      act(async () => void (await result.current.setAutoWriteOnOff(changes))),
    choose: (type: 'AUTO' | 'CHECK') => act(async () => void (await result.current.setAutomationType(type))),
  };
}

/** In the app, the tabs load the cars. */
const setCars = (cars: Pick<MyCar, 'vehicleId'>[]) => queryClient.setQueryData(myCarsQuery.queryKey, cars as MyCar[]);
/** The next user of the same phone: `world.signIn` gives them another one, with an empty store. */
async function changeUser(name: 'minjun' | 'seoyeon') {
  await endSession();
  setAuthorization(tokenFor(name));
  state.set(USER_ACCESS_TOKEN, tokenFor(name));
  setCars([{ vehicleId: 1 }]);
}

beforeEach(async () => {
  // The atoms outlive a test.
  for (const { reset } of accountSettings) reset();
  isRunning = false;
  hasNoticeAccess = true;
  state.set(IS_APP_BOOTED, true);
  await world.signIn();
  setCars([{ vehicleId: 1 }]);
});

test('switches, permissions and the service agree whenever the user comes back', async () => {
  await kavrinApi.account.putUserSetting({
    ...(await loadSetting()),
    isPushExpenditureAuto: true,
    expenditureAutoType: 'CHECK',
  });
  const firstScreen = await open();
  expect(firstScreen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'CHECK', true]);
  firstScreen.close();

  hasNoticeAccess = false;
  const secondScreen = await open();
  expect(secondScreen.status()).toEqual([{ NOTIFICATION: false, SMS: false }, 'CHECK', false]);
  expect((await loadSetting()).isPushExpenditureAuto).toBe(true);
  hasNoticeAccess = true;
  checkPermission.mockResolvedValue('blocked');
  await act(async () => emitAppState('active'));
  await waitForQueries();
  expect(secondScreen.status()).toEqual([{ NOTIFICATION: false, SMS: false }, 'CHECK', false]);
  checkPermission.mockResolvedValue('granted');
  await act(async () => emitAppState('active'));
  await waitForQueries();
  expect(secondScreen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'CHECK', true]);

  await act(async () => state.set(USER_ACCESS_TOKEN, ''));
  await waitForQueries();
  expect(secondScreen.status()).toEqual([{ NOTIFICATION: false, SMS: false }, 'AUTO', false]);
  secondScreen.close();
});

test('both switches change in one request, and go back when it fails', async () => {
  const screen = await open();
  await screen.change({ NOTIFICATION: true, SMS: true });
  await screen.choose('CHECK');
  await waitForQueries();
  const expectedStatus = [{ NOTIFICATION: true, SMS: true }, 'CHECK', true];
  expect(screen.status()).toEqual(expectedStatus);
  expect(await loadSetting()).toMatchObject({
    isPushExpenditureAuto: true,
    isSmsExpenditureAuto: true,
    expenditureAutoType: 'CHECK',
  });
  // One request for both switches, one for the choice of 'CHECK'.
  expect((await world.calls()).filter(({ method }) => method === 'PUT')).toHaveLength(2);

  await world.next({ path: SETTING_WRITE, method: 'PUT', status: 500 });
  await screen.change({ NOTIFICATION: false });
  await waitForQueries();
  expect(screen.status()).toEqual(expectedStatus);
  expect(openDialog).toHaveBeenCalledTimes(1);

  // The screen has closed before the answer comes.
  await world.next({ path: SETTING_WRITE, method: 'PUT', status: 500, delayMs: 50 });
  const pendingChange = screen.change({ NOTIFICATION: false });
  screen.close();
  await pendingChange;
  expect(await appStorage.getLocalStorageItem('isNotificationAutoWriteON')).toBe(true);
});

test('a choice during a running change shows at once, and does not undo that change', async () => {
  const screen = await open();
  await world.next({ path: SETTING_WRITE, method: 'PUT', hang: true });
  await act(async () => void screen.hook().setAutoWriteOnOff({ NOTIFICATION: true }));
  await act(async () => void screen.hook().setAutomationType('CHECK'));
  expect(screen.status().slice(0, 2)).toEqual([{ NOTIFICATION: true, SMS: false }, 'CHECK']);
  await act(() => world.release());
  // First for the running change, then for the one that was waiting.
  await waitForQueries();
  await waitForQueries();
  expect(await loadSetting()).toMatchObject({ isPushExpenditureAuto: true, expenditureAutoType: 'CHECK' });
  expect(screen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'CHECK', true]);
  screen.close();
});

test('the next user sees their own switches, even while a change of the last user is unanswered', async () => {
  await world.signIn('seoyeon');
  await kavrinApi.account.putUserSetting({ ...(await loadSetting()), isPushExpenditureAuto: true });
  await world.signIn('minjun');
  const screen = await open();
  await world.next({ path: SETTING_WRITE, method: 'PUT', hang: true });
  const pendingChange = runWrite(settingWrite, { isSmsExpenditureAuto: true });
  await waitForQueries();
  await world.next({ path: SETTING_READ, delayMs: 100 });
  // The sign-in follows the sign-out at once: nothing is drawn between them.
  await act(() => changeUser('seoyeon'));
  expect(screen.status()).toEqual([{ NOTIFICATION: false, SMS: false }, 'AUTO', false]);
  await waitFor(() => expect(screen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'AUTO', true]));
  await world.release();
  await pendingChange;
  await act(() => endSession());
  screen.close();
});

test('on the phone of another user the entry stays off until it is switched on there', async () => {
  await world.signIn('seoyeon');
  await kavrinApi.account.putUserSetting({ ...(await loadSetting()), isPushExpenditureAuto: true });
  await world.signIn('minjun');
  const screen = await open();
  await screen.change({ NOTIFICATION: true });
  await act(() => changeUser('seoyeon'));
  await waitForQueries();
  expect(screen.status()).toEqual([{ NOTIFICATION: false, SMS: false }, 'AUTO', false]);
  await act(() => changeUser('minjun'));
  await waitFor(() => expect(screen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'AUTO', true]));
  await act(() => changeUser('seoyeon'));
  await waitForQueries();
  await screen.change({ NOTIFICATION: true });
  await waitForQueries();
  expect(screen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'AUTO', true]);
  screen.close();
});

test('without a car the service stops, and a new car starts it again', async () => {
  const screen = await open();
  await screen.change({ NOTIFICATION: true });
  expect(screen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'AUTO', true]);
  await act(async () => setCars([]));
  await waitFor(() => expect(screen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'AUTO', false]));
  await act(async () => setCars([{ vehicleId: 1 }]));
  await waitFor(() => expect(screen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'AUTO', true]));
  screen.close();
});

test('a switch that is tapped while the setting fails to load tells so, and works at the next tap', async () => {
  // The setting is loaded when the screen opens, and again before the change is sent.
  await world.next({ path: SETTING_READ, status: 400, times: 2 });
  const screen = await open();
  openDialog.mockClear();
  await screen.change({ NOTIFICATION: true });
  expect(openDialog).toHaveBeenCalledTimes(1);
  await screen.change({ NOTIFICATION: true });
  await waitForQueries();
  expect(screen.status()).toEqual([{ NOTIFICATION: true, SMS: false }, 'AUTO', true]);
  screen.close();
});

test('when the app’s code starts, the service runs only for a stored session with a switch on', async () => {
  const runsAfterStart = async () => {
    await initializeForegroundService();
    return isRunning;
  };
  isRunning = false;
  await appStorage.setLocalStorageItem('isNotificationAutoWriteON', false);
  expect(await runsAfterStart()).toBe(false);
  await appStorage.setLocalStorageItem('mainCarVehicleId', '2001');
  await appStorage.setLocalStorageItem('isNotificationAutoWriteON', true);
  expect(await runsAfterStart()).toBe(true);
  await appStorage.removeLocalStorageItem('accessToken');
  expect(await runsAfterStart()).toBe(false);
});
