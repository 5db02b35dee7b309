import { appStorage } from '@/core/appStorage';
import { createSerialQueue } from '@/core/serialQueue';
import { withScheme } from '@/platform/address';
import { autoEntry } from '@/platform/autoEntry';
import { storedToken } from './session';

/** The notification that the phone shows while the service runs. */
const notice = {
  title: '지출 기록 자동화 기능 이용 중',
  text: '카브린이 자동으로 기록하고 분석해 드릴게요',
  link: withScheme('expenditure-log'),
};

const enqueue = createSerialQueue();

/**
 * Starts or stops the service, which keeps the app's process alive: it runs while the user is signed in, has a car and a
 * switch is on. `hasCar`: until the cars have loaded, the stored main car counts. The last call counts.
 */
export const syncService = (token: string | null, hasCar?: boolean) =>
  enqueue(async () => {
    if (!autoEntry.isAvailable) return;
    const [isNotificationOn, isSmsOn, mainCar] = await Promise.all([
      appStorage.getLocalStorageItem<boolean>('isNotificationAutoWriteON'),
      appStorage.getLocalStorageItem<boolean>('isSMSAutoWriteON'),
      appStorage.getLocalStorageItem<string>('mainCarVehicleId'),
    ]);
    const shouldRun = !!token && (hasCar ?? !!mainCar) && !!(isNotificationOn || isSmsOn);
    if ((await autoEntry.isRunning()) === shouldRun) return;
    await (shouldRun ? autoEntry.start(notice) : autoEntry.stop());
  });

/** For every start of the app's code, also one without a screen. */
export const initializeForegroundService = async () => syncService(await storedToken());
