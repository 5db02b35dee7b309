import { File } from 'expo-file-system';
import { PermissionsAndroid, Platform } from 'react-native';
import { download } from './download';
import { system } from './system';

const mockSave = jest.fn(async () => {});
jest.mock('expo', () => ({ requireOptionalNativeModule: () => ({ save: mockSave }) }));
jest.mock('expo-file-system', () => ({ File: Object.assign(jest.fn(), { downloadFileAsync: jest.fn() }), Paths: {} }));
jest.mock('./system', () => ({ system: { apiLevel: 0 } }));

/** The systems' ways to a place where the user finds the file. Only Android 9 and earlier ask for a permission. */
test.each([
  ['ios', 0, undefined, 'the app’s folder'],
  ['android', 36, undefined, 'the downloads'],
  ['android', 28, 'granted', 'the downloads'],
  ['android', 28, 'denied', 'nowhere'],
  ['android', 28, 'never_ask_again', 'nowhere'],
] as const)('on %s %d, with the permission "%s", a file goes to %s', async (os, apiLevel, answer, place) => {
  jest.clearAllMocks();
  jest.replaceProperty(Platform, 'OS', os);
  jest.replaceProperty(system, 'apiLevel', apiLevel);
  const ask = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(answer ?? 'denied');
  const hasSaved = await download.save('https://files.example/a.pdf', 'a.pdf').then(
    () => true,
    () => false,
  );
  expect(hasSaved).toBe(place !== 'nowhere');
  expect(ask).toHaveBeenCalledTimes(answer ? 1 : 0);
  expect(mockSave).toHaveBeenCalledTimes(place === 'the downloads' ? 1 : 0);
  expect(File.downloadFileAsync).toHaveBeenCalledTimes(os === 'ios' ? 1 : 0);
});
