import { appStorage } from '@/core/appStorage';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';
import type { PostedNotice } from '@/platform/autoEntry.types';
import { system } from '@/platform/system';
import type { AutoWriteTask } from './automation';
import { parseExpenditureLogData } from './parser';
import { autoWriteTaskEnqueue } from './queue';
import { ensureSession } from './session';

const readStored = <Value>(key: string) => appStorage.getLocalStorageItem<Value>(key);

/** Handles a notice. The phone lets the app run until the promise resolves. */
export async function readNotice({ app, text, time }: PostedNotice) {
  const parsedData = parseExpenditureLogData(text, new Date(time));
  const isOwnNotice = app.includes(system.packageName);
  if (!parsedData || isOwnNotice) return;
  const [isOn, autoWriteType, mainCar] = await Promise.all([
    readStored<boolean>('isNotificationAutoWriteON'),
    readStored<AutoWriteTask['autoWriteType']>('autoWriteType'),
    readStored<string | number>('mainCarVehicleId'),
  ]);
  const vehicleId = Number(mainCar);
  if (!isOn || !vehicleId || !(await ensureSession())) return;
  // After a restart, apps and the phone show old notices again.
  const isOldNotice = dayjs(now()).diff(time, 'minute') > 10;
  await autoWriteTaskEnqueue({ autoWriteType: autoWriteType ?? 'AUTO', parsedData, vehicleId, isOldNotice });
}
