import { useMemo, useState } from 'react';
import {
  type CalendarDate,
  formatServerDate,
  handleFormattedSelectedServerDate,
  useTodayDate,
} from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { useKeypad } from '../keypad/useKeypad';
import type { DrivingLogEntry, RecordKey } from './drivingLogApi';
import { useDrivingLogDetail } from './queries';
import { useJudgement } from './useJudgement';

const MAX_DIGITS = 7;

/** Whether a corrected reading contradicts its own old value: a lower one on a later day, or a higher one before. */
const contradicts = (oldReading: DrivingLogEntry, drivingDate: string, mileage: number) =>
  drivingDate < oldReading.drivingDate
    ? mileage > oldReading.cumulativeMileage
    : mileage < oldReading.cumulativeMileage;

/**
 * `vehicleId` is 0 if the screen was opened without a car. `initialDate`: the day of the expense that the reading belongs
 * to.
 */
type Options = RecordKey & { isEditable: boolean; initialDate?: string };

/**
 * The form of a new reading or, with `isEditable`, of a stored one, and the server's judgement of it. Untouched fields
 * follow the stored record.
 */
export function useMileageEntry({ isEditable, initialDate, ...recordKey }: Options) {
  const record = useDrivingLogDetail(recordKey).data?.payload;
  const { number, setNumber, pressKeypad, pressDeletePad } = useKeypad(record && String(record.cumulativeMileage));
  /** As a text: a date of the calendar would still be called "오늘" after midnight. */
  const [chosenDay, setChosenDay] = useState<string>();
  const selectDate = (date: CalendarDate) => setChosenDay(handleFormattedSelectedServerDate(date));
  const todayInCalendar = useTodayDate();
  const today = useToday();
  const day = chosenDay ?? record?.drivingDate ?? initialDate;
  // From the server's text to a date of the calendar; `drivingDate` is the way back. A new object for the same day would
  // turn the open calendar back to its month.
  const selectedDate = useMemo(
    () => (day ? formatServerDate(day, today) : todayInCalendar),
    [day, today, todayInCalendar],
  );
  const [hasPressedKey, setHasPressedKey] = useState(false);

  const mileage = Number(number);
  const drivingDate = handleFormattedSelectedServerDate(selectedDate);
  const reading = { vehicleId: recordKey.vehicleId, drivingDate, cumulativeMileage: number ? mileage : undefined };
  // A stored reading is judged only after a key press: the user may move it to another day without a judgement.
  const needsJudgement = recordKey.vehicleId !== 0 && (!isEditable || hasPressedKey);
  // The server does not know which reading is being corrected: on another day it would refuse the number because of the
  // reading's own old value. On the old day it compares the number with the other readings only.
  const judgedDate = record && contradicts(record, drivingDate, mileage) ? record.drivingDate : drivingDate;
  const verification = useJudgement(reading, needsJudgement, judgedDate);

  return {
    /** As typed, with leading zeros. */
    digits: number,
    mileage,
    drivingDate,
    selectedDate,
    ...verification,
    selectDate,
    fillIn: (newReading: { mileage: number; day: string }) => {
      setNumber(String(newReading.mileage));
      // An expense keeps its day: the payment was not made on the day on which the car has reported its mileage.
      if (!initialDate) selectDate(formatServerDate(newReading.day));
    },
    pressKey: (key: string) => {
      setHasPressedKey(true);
      if (number.length + key.length <= MAX_DIGITS) pressKeypad(key);
    },
    pressDelete: () => {
      setHasPressedKey(true);
      pressDeletePad();
    },
  };
}
