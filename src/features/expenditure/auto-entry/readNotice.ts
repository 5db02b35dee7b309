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
  // After a restart the phone hands old notices over again, so the payment may have been recorded already. An empty list
  // makes any matching record on the server count as this payment. For a new notice, the queue fills the list itself:
  // the records that match before the first try are other payments.
  const knownIds = dayjs(now()).diff(time, 'minute') > 10 ? [] : undefined;
  await autoWriteTaskEnqueue({ autoWriteType: autoWriteType ?? 'AUTO', parsedData, vehicleId, known: knownIds });
}
