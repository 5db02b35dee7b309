import { requireOptionalNativeModule } from 'expo';
import { AppRegistry, Platform } from 'react-native';
import type { AutoEntry } from './autoEntry.types';

type Native = Omit<AutoEntry, 'isAvailable' | 'onNotice' | 'start'> & {
  start(title: string, text: string, link: string): Promise<void>;
};
const native = Platform.OS === 'android' ? requireOptionalNativeModule<Native>('AutoEntry') : null;

export const autoEntry: AutoEntry = {
  isAvailable: native !== null,
  hasNoticeAccess: async () => (await native?.hasNoticeAccess()) ?? false,
  openNoticeAccessPage: async () => native?.openNoticeAccessPage(),
  reconnectListener: async () => native?.reconnectListener(),
  onNotice(task) {
    if (native) AppRegistry.registerHeadlessTask('AutoEntryNotice', () => task);
  },
  isRunning: async () => (await native?.isRunning()) ?? false,
  start: async ({ title, text, link }) => native?.start(title, text, link),
  stop: async () => native?.stop(),
};
