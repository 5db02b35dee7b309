import { deleteToken, getToken } from '@react-native-firebase/messaging';
import { push } from './push';

jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => 'messaging',
  deleteToken: jest.fn(),
  getToken: jest.fn(async () => 'token'),
}));

test('a push token that was dropped without a connection is deleted before the next one is given out', async () => {
  jest.mocked(deleteToken).mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  await expect(push.dropToken()).rejects.toThrow('offline');
  await expect(push.token()).rejects.toThrow('offline');
  expect(getToken).not.toHaveBeenCalled();
  expect([await push.token(), await push.token()]).toEqual(['token', 'token']);
  expect(deleteToken).toHaveBeenCalledTimes(3);
});
