import { dayjs } from '@/core/date';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { addCommas } from '@/core/format';

/** Rows of the receipt: the length of the drive, and the time from the call, not from the departure, to the arrival. */
export function receiptRows({ distance, createdAt, completedAt }: Partial<DrivingAgentCallRecord>) {
  const minutes = createdAt && completedAt ? dayjs(completedAt).diff(createdAt, 'minute') : undefined;
  return [
    // Without a distance, the receipt shows the unit alone.
    { key: '운행거리', value: `${distance ? addCommas(distance / 1000) : ''}km` },
    { key: '운행시간', value: minutes === undefined ? '-' : `${addCommas(minutes)}분` },
  ];
}
