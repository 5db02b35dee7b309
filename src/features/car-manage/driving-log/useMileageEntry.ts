import { useState } from 'react';
import {
  type CalendarDate,
  formatServerDate,
  handleFormattedSelectedServerDate,
  useTodayDate,
} from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { useKeypad } from '../keypad/useKeypad';
import type { RecordKey } from './drivingLogApi';
import { useDrivingLogDetail } from './queries';
import { useJudgement } from './useJudgement';

const MAX_DIGITS = 7;

/** The form of a reading, with the server's judgement of it. What the user has not changed follows the stored record. */
export function useMileageEntry({ isEditable, ...key }: RecordKey & { isEditable: boolean }) {
  const record = useDrivingLogDetail(key).data?.payload;
  const { number, setNumber, pressKeypad, pressDeletePad } = useKeypad(record && String(record.cumulativeMileage));
  const [chosenDate, selectDate] = useState<CalendarDate>();
  const today = useTodayDate();
  const now = useToday();
  const selectedDate = chosenDate ?? (record ? formatServerDate(record.drivingDate, now) : today);
  /** The user has pressed a key. */
  const [isChanged, setIsChanged] = useState(false);

  const mileage = Number(number);
  const drivingDate = handleFormattedSelectedServerDate(selectedDate);
  const reading = { vehicleId: key.vehicleId, drivingDate, cumulativeMileage: number ? mileage : undefined };
  const judged = useJudgement(reading, key.vehicleId !== 0 && (!isEditable || isChanged));

  return {
    /** As typed, with leading zeros. */
    digits: number,
    mileage,
    drivingDate,
    selectedDate,
    ...judged,
    selectDate,
    takeOver: (reported: { mileage: number; day: string }) => {
      setNumber(String(reported.mileage));
      selectDate(formatServerDate(reported.day));
    },
    pressKey: (key: string) => {
      setIsChanged(true);
      if (number.length + key.length <= MAX_DIGITS) pressKeypad(key);
    },
    pressDelete: () => {
      setIsChanged(true);
      pressDeletePad();
    },
  };
}
