import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { addCommas } from '@/core/format';
import { minutesBetween } from '../serverTime';

/** Rows of the receipt: the length of the drive, and the time from the call, not from the departure, to the arrival. */
export function receiptRows({ distance, createdAt, completedAt }: Partial<DrivingAgentCallRecord>) {
  const minutes = minutesBetween(createdAt, completedAt ?? null);
  return [
    // Without a distance, the receipt shows the unit alone.
    { key: '운행거리', value: `${distance ? addCommas(distance / 1000) : ''}km` },
    { key: '운행시간', value: Number.isNaN(minutes) ? '-' : `${addCommas(minutes)}분` },
  ];
}
