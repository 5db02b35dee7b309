import { push } from '@/platform/push';
import { getFcmToken } from './pushToken';

test('getFcmToken gives a token only if the user allows notifications; after a failure it gives null', async () => {
  const getToken = jest.spyOn(push, 'token').mockResolvedValue('token');
  const requestPermission = jest.spyOn(push, 'requestPermission').mockResolvedValue(false);
  expect(await getFcmToken()).toBeNull();
  expect(getToken).not.toHaveBeenCalled();
  requestPermission.mockResolvedValue(true);
  expect(await getFcmToken()).toBe('token');
  const logError = jest.spyOn(console, 'error').mockImplementation(() => {});
  getToken.mockRejectedValue(new Error('no service'));
  expect(await getFcmToken()).toBeNull();
  expect(logError).toHaveBeenCalled();
});
