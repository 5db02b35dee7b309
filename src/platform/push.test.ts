import {
  deleteToken,
  getInitialNotification,
  getToken,
  onNotificationOpenedApp,
} from '@react-native-firebase/messaging';
import { push } from './push';

jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => 'messaging',
  deleteToken: jest.fn(),
  getToken: jest.fn(async () => 'token'),
  getInitialNotification: jest.fn(),
  onNotificationOpenedApp: jest.fn(),
}));

test('a push token that was dropped without a connection is deleted before the next one is given out', async () => {
  jest.mocked(deleteToken).mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  await expect(push.dropToken()).rejects.toThrow('offline');
  await expect(push.token()).rejects.toThrow('offline');
  expect(getToken).not.toHaveBeenCalled();
  expect([await push.token(), await push.token()]).toEqual(['token', 'token']);
  expect(deleteToken).toHaveBeenCalledTimes(3);
});

/** What the native sides report when the user opens the notification "old", leaves the app, and starts it with "new". */
test.each([
  // Android keeps the old one until somebody asks for it, and finds the new one only then.
  ['android', ['old'], ['old', 'new']],
  // iPhones report each one as opened, also the one that starts the app, and keep only the last.
  ['ios', ['old', 'new'], ['new']],
])('on %s each notification opens its link once, also after an earlier one', async (system, opened, kept) => {
  const messageOf = (name: string) => ({ messageId: `${system} ${name}`, data: { url: name, fcm_options: {} } });
  const links: unknown[] = [];
  push.onOpened(({ data }) => links.push(data));
  const [[, report] = []] = jest.mocked(onNotificationOpenedApp).mock.calls.slice(-1);
  for (const name of opened) report?.(messageOf(name) as never);
  for (const name of kept) jest.mocked(getInitialNotification).mockResolvedValueOnce(messageOf(name) as never);
  jest.mocked(getInitialNotification).mockResolvedValue(null);
  links.push((await push.launchMessage())?.data);
  expect(links.filter(Boolean)).toEqual([{ url: 'old' }, { url: 'new' }]);
  expect(await push.launchMessage()).toBeNull();
});
