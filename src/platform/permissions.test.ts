import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { Platform } from 'react-native';
import { SYSTEMS } from '../../test/systems';
import { lifecycle } from './lifecycle';
import { permissions } from './permissions';
import type { Permissions } from './permissions.types';

jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
}));
jest.mock('expo-tracking-transparency', () => ({
  requestTrackingPermissionsAsync: jest.fn(async () => ({ granted: true })),
}));

beforeEach(() => jest.clearAllMocks());

test.each([
  // iOS cannot ask the user for an exact position, so a rough one must do there. Android asks again.
  ['a rough position on an iPhone', 'granted', { granted: true, ios: { accuracy: 'reduced' } }],
  ['a rough position on Android', 'limited', { granted: true, android: { accuracy: 'coarse' } }],
  ['no position', 'blocked', { granted: false, canAskAgain: false, ios: { accuracy: 'full' } }],
])('%s counts as "%s"', async (_allowed, answer, response) => {
  jest.mocked(getForegroundPermissionsAsync).mockResolvedValue(response as never);
  expect(await permissions.check('LOCATION')).toBe(answer);
});

/** What the native sides answer after the user has chosen, for each system: what we call it, and the permission. */
const answers = {
  android: [
    ['granted', 'CAMERA', { granted: true, canAskAgain: true }],
    // The user has refused once.
    ['denied', 'CAMERA', { granted: false, canAskAgain: true }],
    // The user has refused twice, or left the first question with the back key.
    ['blocked', 'CAMERA', { granted: false, canAskAgain: false }],
    ['denied', 'NOTIFICATIONS', 'denied'],
    ['blocked', 'NOTIFICATIONS', 'never_ask_again'],
    ['granted', 'ALBUM', 'no question'],
    ['unavailable', 'TRACKING', 'no question'],
  ],
  ios: [
    ['granted', 'CAMERA', { granted: true, canAskAgain: true }],
    // iPhones never ask again.
    ['blocked', 'CAMERA', { granted: false, canAskAgain: false }],
    ['granted', 'NOTIFICATIONS', 1],
    ['blocked', 'NOTIFICATIONS', 0],
    ['granted', 'ALBUM', { granted: true, canAskAgain: true, accessPrivileges: 'all' }],
    ['limited', 'ALBUM', { granted: true, canAskAgain: true, accessPrivileges: 'limited' }],
    ['blocked', 'TRACKING', { granted: false, canAskAgain: false }],
    ['unavailable', 'READ_SMS', 'no question'],
  ],
} as const;

test.each(SYSTEMS)('each answer of the user on %s has one name', async (system) => {
  jest.resetModules();
  const { PermissionsAndroid, Platform } = require('react-native');
  jest.replaceProperty(Platform, 'OS', system);
  Object.defineProperty(Platform, 'Version', { value: 36 });
  let nativeAnswer: unknown;
  const answer = async () => nativeAnswer as never;
  jest.spyOn(PermissionsAndroid, 'request').mockImplementation(answer);
  jest.doMock('expo-image-picker', () => ({
    requestCameraPermissionsAsync: answer,
    requestMediaLibraryPermissionsAsync: answer,
  }));
  // One stand-in for both services, as for all native ones.
  jest.doMock('@react-native-firebase/messaging', () => ({
    AuthorizationStatus: { NOT_DETERMINED: -1, DENIED: 0, AUTHORIZED: 1, PROVISIONAL: 2 },
    getMessaging: () => 'messaging',
    requestPermission: answer,
    requestTrackingPermissionsAsync: answer,
  }));
  jest.doMock('./lifecycle', () => ({ lifecycle: { state: 'active', on: () => () => {} } }));
  const { permissions } = require('./permissions') as { permissions: Permissions };
  for (const [name, key, native] of answers[system]) {
    nativeAnswer = native;
    expect([key, native, await permissions.request(key)]).toEqual([key, native, name]);
  }
});

test('an iPhone is asked about tracking as soon as the app is active', async () => {
  jest.spyOn(lifecycle, 'state', 'get').mockReturnValue('inactive');
  const subscribe = jest.spyOn(lifecycle, 'on');
  const answer = permissions.request('TRACKING');
  await new Promise(setImmediate);
  const [reportState] = subscribe.mock.lastCall ?? [];
  reportState?.('background');
  await new Promise(setImmediate);
  expect(requestTrackingPermissionsAsync).not.toHaveBeenCalled();
  reportState?.('active');
  expect(await answer).toBe('granted');
});

test('the user is asked for one permission after the other, also after a failure', async () => {
  jest.spyOn(lifecycle, 'state', 'get').mockReturnValue('active');
  let fail = (_error: Error) => {};
  jest.mocked(requestTrackingPermissionsAsync).mockReturnValueOnce(
    new Promise((_resolve, reject) => {
      fail = reject;
    }),
  );
  const answers = Promise.allSettled([permissions.request('TRACKING'), permissions.request('LOCATION')]);
  await new Promise(setImmediate);
  expect(requestForegroundPermissionsAsync).not.toHaveBeenCalled();
  fail(new Error('no screen'));
  expect(await answers).toMatchObject([{ status: 'rejected' }, { value: 'granted' }]);
});

test('a double tap asks the user only once, a later tap asks again', async () => {
  const ask = jest.mocked(requestForegroundPermissionsAsync);
  ask.mockClear();
  ask.mockResolvedValue({ granted: false, canAskAgain: true } as never);
  const request = () => permissions.request('LOCATION');
  expect(await Promise.all([request(), request()])).toEqual(['denied', 'denied']);
  expect(ask).toHaveBeenCalledTimes(1);
  await request();
  expect(ask).toHaveBeenCalledTimes(2);
});

test('a question that Android never answers ends with the return to the app, and the next one is asked', async () => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'android');
  const subscribe = jest.spyOn(lifecycle, 'on');
  const ask = jest.mocked(requestForegroundPermissionsAsync);
  ask.mockReturnValueOnce(new Promise(() => {}));
  jest.mocked(getForegroundPermissionsAsync).mockResolvedValue({ granted: false, canAskAgain: true } as never);
  const answer = permissions.request('LOCATION');
  await jest.advanceTimersByTimeAsync(60_000);
  const [reportState] = subscribe.mock.lastCall ?? [];
  reportState?.('active');
  // The question itself opens just after the app has become active.
  reportState?.('background');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(getForegroundPermissionsAsync).not.toHaveBeenCalled();
  reportState?.('active');
  await jest.advanceTimersByTimeAsync(1000);
  expect(await answer).toBe('denied');
  ask.mockResolvedValue({ granted: true } as never);
  expect(await permissions.request('LOCATION')).toBe('granted');
});
