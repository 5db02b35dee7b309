import { dayjs } from '@/core/date';
import type { DrivingAgentCallRecord } from '@/core/drivingAgentCall.types';
import { addCommas } from '@/core/format';

/** The length and the duration of the drive, as rows of the receipt. */
export function receiptRows({ distance, createdAt, completedAt }: Partial<DrivingAgentCallRecord>) {
  const minutes = createdAt && completedAt ? dayjs(completedAt).diff(createdAt, 'minute') : undefined;
  return [
    // Without a distance, the receipt shows the unit alone.
    { key: '운행거리', value: `${distance ? addCommas(distance / 1000) : ''}km` },
    { key: '운행시간', value: minutes === undefined ? '-' : `${addCommas(minutes)}분` },
  ];
}
