import { appStorage } from '@/core/appStorage';
import { withScheme } from '@/platform/address';
import { autoEntry } from '@/platform/autoEntry';
import { storedToken } from './session';

/** Stands in the phone's notifications for as long as the service runs. */
const notice = {
  title: '지출 기록 자동화 기능 이용 중',
  text: '카브린이 자동으로 기록하고 분석해 드릴게요',
  link: withScheme('expenditure-log'),
};

/** Keeps the app's process alive, or lets it go. */
export async function runService(isWanted: boolean) {
  if (!autoEntry.available || (await autoEntry.isRunning()) === isWanted) return;
  await (isWanted ? autoEntry.start(notice) : autoEntry.stop());
}

const isOn = (key: string) => appStorage.getLocalStorageItem<boolean>(key);

/** At every load of the app's code, also one without a screen. */
export async function initializeForegroundService() {
  if (!autoEntry.available) return;
  const [token, ...switches] = await Promise.all([
    storedToken(),
    isOn('isNotificationAutoWriteON'),
    isOn('isSMSAutoWriteON'),
  ]);
  await runService(!!token && switches.includes(true));
}
