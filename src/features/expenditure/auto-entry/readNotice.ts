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
  if (!parsedData || app.includes(system.packageName)) return;
  const [isOn, autoWriteType, mainCar] = await Promise.all([
    readStored<boolean>('isNotificationAutoWriteON'),
    readStored<AutoWriteTask['autoWriteType']>('autoWriteType'),
    readStored<string | number>('mainCarVehicleId'),
  ]);
  const vehicleId = Number(mainCar);
  if (!isOn || !vehicleId || !(await ensureSession())) return;
  // The phone hands over an old notice again after a restart: its payment may have been recorded already. With an empty
  // list, any matching record on the server counts as this payment. With undefined, the first try looks which matching
  // records there are already, and only a later one counts.
  const knownIds = dayjs(now()).diff(time, 'minute') > 10 ? [] : undefined;
  await autoWriteTaskEnqueue({ autoWriteType: autoWriteType ?? 'AUTO', parsedData, vehicleId, known: knownIds });
}
