import { requireOptionalNativeModule } from 'expo';
import { File, Paths } from 'expo-file-system';
import { PermissionsAndroid, Platform } from 'react-native';
import type { Download } from './download.types';
import { system } from './system';

type PublicDownload = { save(address: string, name: string): Promise<void> };

/** Up to Android 9 (API level 28) the public folder needs a permission, for which this asks the user. */
async function requestDownloadsAccess() {
  if (system.apiLevel > 28) return true;
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE);
  return answer === 'granted';
}

export const download: Download = {
  async save(address, name) {
    if (Platform.OS === 'ios') {
      await File.downloadFileAsync(address, new File(Paths.document, name), { idempotent: true });
      return;
    }
    const publicDownload = requireOptionalNativeModule<PublicDownload>('PublicDownload');
    if (!publicDownload || !(await requestDownloadsAccess()))
      throw new Error('The downloads folder is closed to the app');
    await publicDownload.save(address, name);
  },
};
