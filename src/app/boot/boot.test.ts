import { AxiosError } from 'axios';
import { kavrinApi } from '@/api/kavrinApi';
import { appStorage } from '@/core/appStorage';
import { pendingRetries } from '@/core/retryAfterOutage';
import { settings } from '@/core/settings';
import { push } from '@/platform/push';
import { store } from '@/platform/store';
import { system } from '@/platform/system';
import { update } from '@/platform/update';
import { type BootSteps, boot } from './boot';
import { moveLegacySession } from './legacySession';
import { isOlder, promptFor } from './versionGate';

test.each([
  ['3.9.0', '3.10.0', true],
  ['3.2.100', '3.10.0', true],
  ['3.10.0', '3.10.0', false],
  ['10.0.12', '9.99.99', false],
  // Texts without three numbers are not compared: the app must start whatever the server sends.
  ['3.9', '3.10.0', false],
  ['3.9.0', undefined, false],
  ['3.9.0', null, false],
  ['3.9.0', 4 as never, false],
])('%s is older than %s: %s', (version, otherVersion, expected) =>
  expect(isOlder(version, otherVersion)).toBe(expected),
);

test('only store releases ask the user for an update', () => {
  const versions = { minVersion: '3.0.0', latestVersion: '3.10.0' };
  expect(promptFor(versions, '2.9.9')).toBe('none');
  settings.ENVIRONMENT = 'PRODUCTION';
  expect([promptFor(versions, '2.9.9'), promptFor(versions, '3.9.0'), promptFor(versions, '3.10.0')]).toEqual([
    'force',
    'optional',
    'none',
  ]);
  settings.ENVIRONMENT = 'LOCAL';
});

describe('the start', () => {
  const never = () => new Promise<never>(() => {});
  const defaultSteps: BootSteps = {
    picturesLoaded: Promise.resolve(),
    askForUpdate: never,
    showProgress: () => {},
    getFcmToken: async () => 'push-token',
    requestInitPermissions: async () => {},
    signWithBootUp: jest.fn(async () => true),
    loadSession: jest.fn(async () => {}),
  };
  const resolveAfter = <Result>(milliseconds: number, result: Result) =>
    new Promise<Result>((resolve) => setTimeout(resolve, milliseconds, result));
  const isBootedAfter = async (steps: BootSteps, milliseconds: number) => {
    let isBooted = false;
    void boot(steps).then(() => {
      isBooted = true;
    });
    await jest.advanceTimersByTimeAsync(milliseconds);
    return isBooted;
  };
  beforeEach(() => {
    jest.useFakeTimers();
    jest.spyOn(kavrinApi.driver, 'getVersions').mockResolvedValue({ minVersion: '1.0.0', latestVersion: '1.0.0' });
    jest.spyOn(update, 'check').mockResolvedValue(null);
    jest.spyOn(push, 'launchMessage').mockResolvedValue(null);
  });
  afterEach(() => {
    jest.useRealTimers();
    jest.restoreAllMocks();
  });

  test('continues the session with the push token, then loads the user’s data', async () => {
    expect(await isBootedAfter(defaultSteps, 10)).toBe(true);
    expect(await jest.mocked(defaultSteps.signWithBootUp).mock.lastCall?.[0]).toBe('push-token');
    expect(defaultSteps.loadSession).toHaveBeenCalled();
  });

  test('loads the user’s data at once; questions and the tabs wait for an update that has to be installed', async () => {
    jest.replaceProperty(settings, 'ENVIRONMENT', 'PRODUCTION');
    jest.replaceProperty(system, 'appVersion', '3.9.0');
    jest.mocked(kavrinApi.driver.getVersions).mockResolvedValue({ minVersion: '3.10.0' });
    const getFcmToken = jest.fn(never);
    const loadSession = jest.fn(async () => {});
    expect(await isBootedAfter({ ...defaultSteps, picturesLoaded: never(), getFcmToken, loadSession }, 10)).toBe(false);
    expect(loadSession).toHaveBeenCalledTimes(1);
    await jest.advanceTimersByTimeAsync(20_000);
    expect([loadSession.mock.calls.length, getFcmToken.mock.calls.length]).toEqual([1, 0]);
  });

  test('reaches the tabs within ten seconds, whatever hangs', async () => {
    const hangingSteps = {
      picturesLoaded: never(),
      getFcmToken: never,
      requestInitPermissions: never,
      signWithBootUp: never,
    };
    jest.mocked(kavrinApi.driver.getVersions).mockImplementation(never);
    jest.mocked(update.check).mockImplementation(never);
    jest.spyOn(store.legacyRefreshToken, 'read').mockImplementation(never);
    // The start waits 3 seconds for its first steps, which run side by side, and 2 for the session.
    expect(await isBootedAfter({ ...defaultSteps, ...hangingSteps }, 5_100)).toBe(true);

    // The slowest start: check and download of an update end just in time, at 2.9 and 5.3 seconds. Then the start waits
    // 2 seconds for the restart and 2 for the session.
    jest.mocked(update.check).mockImplementation(() => resolveAfter(2_900, { id: 'late' }));
    jest.spyOn(update, 'download').mockImplementation(() => resolveAfter(2_400, undefined));
    const restart = jest.spyOn(update, 'restart').mockImplementation(never);
    expect(await isBootedAfter({ ...defaultSteps, ...hangingSteps }, 9_600)).toBe(true);
    expect(restart).toHaveBeenCalled();
  });

  test('is not delayed by an update that loads too slowly, and does not restart for it later', async () => {
    const showProgress = jest.fn();
    jest.mocked(update.check).mockResolvedValue({ id: 'slow' });
    jest.spyOn(update, 'download').mockImplementation(async (_found, onProgress) => {
      await resolveAfter(2_000, undefined);
      onProgress(1, 4);
      await resolveAfter(20_000, undefined);
      onProgress(2, 4);
    });
    const restart = jest.spyOn(update, 'restart');
    // The start waits 2.5 seconds for a download.
    expect(await isBootedAfter({ ...defaultSteps, showProgress }, 2_600)).toBe(true);
    await jest.advanceTimersByTimeAsync(30_000);
    expect([showProgress.mock.calls, restart.mock.calls]).toEqual([[[25], [0]], []]);
  });

  test('goes on after failures, also when the download of an update breaks off', async () => {
    const showProgress = jest.fn();
    jest.mocked(kavrinApi.driver.getVersions).mockRejectedValue(new Error('503'));
    jest.mocked(update.check).mockResolvedValue({ id: 'new' });
    jest.spyOn(update, 'download').mockImplementation(async (_found, onProgress) => {
      onProgress(1, 3);
      throw new Error('signature');
    });
    const restart = jest.spyOn(update, 'restart');
    expect(
      await isBootedAfter({ ...defaultSteps, showProgress, picturesLoaded: Promise.reject(new Error('picture')) }, 10),
    ).toBe(true);
    expect(showProgress.mock.calls).toEqual([[33], [0]]);
    expect(restart).not.toHaveBeenCalled();
  });

  test('takes over the earlier app’s session after an outage, and then loads the user’s data', async () => {
    jest.spyOn(store.legacyRefreshToken, 'read').mockResolvedValue('old');
    const exchange = jest.spyOn(kavrinApi.auth, 'getAccessToken').mockRejectedValueOnce(new AxiosError('offline'));
    exchange.mockResolvedValue({ data: { accessToken: 'new' } });
    await isBootedAfter(defaultSteps, 10);
    jest.mocked(defaultSteps.loadSession).mockClear();
    for (const { retry } of pendingRetries) retry();
    await jest.advanceTimersByTimeAsync(10);
    expect(await appStorage.getLocalStorageItem('accessToken')).toBe('new');
    expect(defaultSteps.loadSession).toHaveBeenCalledTimes(1);
  });

  test('restarts only once for an update, however often the service offers it', async () => {
    jest.mocked(update.check).mockResolvedValue({ id: 'pending-for-ever' });
    jest.spyOn(update, 'download').mockResolvedValue();
    const restart = jest.spyOn(update, 'restart').mockResolvedValue();
    await isBootedAfter(defaultSteps, 10);
    await isBootedAfter(defaultSteps, 10);
    expect(restart).toHaveBeenCalledTimes(1);
  });
});

describe('a session of the earlier app', () => {
  let exchange: jest.SpyInstance;
  let clear: jest.SpyInstance;
  beforeEach(async () => {
    jest.restoreAllMocks();
    jest.spyOn(store.legacyRefreshToken, 'read').mockResolvedValue('old');
    clear = jest.spyOn(store.legacyRefreshToken, 'clear').mockResolvedValue();
    exchange = jest.spyOn(kavrinApi.auth, 'getAccessToken').mockResolvedValue({ data: { accessToken: 'new' } });
    await appStorage.removeLocalStorageItem('accessToken');
  });
  const storedToken = () => appStorage.getLocalStorageItem('accessToken');

  test('becomes a session of this app, and its old token is removed', async () => {
    await moveLegacySession();
    expect([await storedToken(), exchange.mock.calls, clear.mock.calls.length]).toEqual(['new', [['old']], 1]);
  });

  test('never replaces the session of a user who has signed in since', async () => {
    await appStorage.setLocalStorageItem('accessToken', 'another user’s');
    await moveLegacySession();
    expect([await storedToken(), exchange.mock.calls, clear.mock.calls.length]).toEqual(['another user’s', [], 1]);
  });

  test('stays for the next start when it could not be exchanged', async () => {
    exchange.mockRejectedValue(new Error('503'));
    await expect(moveLegacySession()).rejects.toThrow();
    expect([await storedToken(), clear.mock.calls.length]).toEqual([null, 0]);
  });
});
