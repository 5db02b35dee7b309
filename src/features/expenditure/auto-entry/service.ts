import { appStorage } from '@/core/appStorage';
import { oneByOne } from '@/core/oneByOne';
import { withScheme } from '@/platform/address';
import { autoEntry } from '@/platform/autoEntry';
import { storedToken } from './session';

/** Stands in the phone's notifications for as long as the service runs. */
const notice = {
  title: '지출 기록 자동화 기능 이용 중',
  text: '카브린이 자동으로 기록하고 분석해 드릴게요',
  link: withScheme('expenditure-log'),
};

const isOn = (key: string) => appStorage.getLocalStorageItem<boolean>(key);

const inTurn = oneByOne();

/**
 * The service keeps the app's process alive while somebody is signed in and one of the switches is on. What was asked
 * for last counts.
 */
export const syncService = (token: string | null) =>
  inTurn(async () => {
    if (!autoEntry.available) return;
    const switches = await Promise.all(['isNotificationAutoWriteON', 'isSMSAutoWriteON'].map(isOn));
    const isWanted = !!token && switches.includes(true);
    if ((await autoEntry.isRunning()) === isWanted) return;
    await (isWanted ? autoEntry.start(notice) : autoEntry.stop());
  });

/** At every load of the app's code, also one without a screen. */
export const initializeForegroundService = async () => syncService(await storedToken());
