import * as SecureStore from 'expo-secure-store';
import { store } from './store';

jest.mock('expo-secure-store', () => ({
  getItemAsync: jest.fn(),
  setItemAsync: jest.fn(async () => {}),
  deleteItemAsync: jest.fn(async () => {}),
}));

const nativeError = (reason: string) =>
  `Call to function 'ExpoSecureStore.getValueWithKeyAsync' has been rejected.\n→ Caused by: Could not decrypt the value for key 'accessToken' under keychain 'key_v1'. Caused by: ${reason}`;

test.each([
  [
    'removed',
    'android',
    'a damaged entry',
    nativeError('Could not parse the encrypted JSON item in SecureStore: End of input'),
  ],
  ['removed', 'android', 'an entry without its cipher', nativeError('No value for ct')],
  [
    'kept',
    'android',
    'a busy keystore',
    nativeError('android.security.KeyStoreException: System error (internal Keystore code: 4)'),
  ],
  ['removed', 'ios', 'a damaged keychain item', 'Unable to decode the provided data.'],
  ['kept', 'ios', 'a locked phone', 'User interaction is not allowed.'],
  [
    'kept',
    'ios',
    'a keychain that is not there yet',
    'No keychain is available. You may need to restart your computer.',
  ],
])('an unreadable secret reads as null and is %s: on %s %s', async (fate, _system, _cause, message) => {
  const [getItem, deleteItem] = [jest.mocked(SecureStore.getItemAsync), jest.mocked(SecureStore.deleteItemAsync)];
  deleteItem.mockClear();
  getItem.mockRejectedValueOnce(new Error(message));
  expect(await store.secret.get('accessToken')).toBeNull();
  expect(deleteItem).toHaveBeenCalledTimes(fate === 'removed' ? 1 : 0);
});

test('a secret from an earlier installation of the app is removed, one of this installation is read', async () => {
  const [getItem, deleteItem] = [jest.mocked(SecureStore.getItemAsync), jest.mocked(SecureStore.deleteItemAsync)];
  getItem.mockResolvedValue('token');
  deleteItem.mockClear();
  expect([await store.secret.get('accessToken'), deleteItem.mock.calls.length]).toEqual([null, 1]);
  await store.secret.set('accessToken', 'token');
  expect([await store.secret.get('accessToken'), deleteItem.mock.calls.length]).toEqual(['token', 1]);
});
