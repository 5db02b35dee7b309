import { useMemo, useState } from 'react';
import {
  type CalendarDate,
  formatServerDate,
  handleFormattedSelectedServerDate,
  useTodayDate,
} from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { useHasPaused } from '@/core/useHasPaused';
import { useKeypad } from '../keypad/useKeypad';
import type { RecordKey } from './drivingLogApi';
import { type UnsavedReading, useDrivingLogDetail } from './queries';
import { useJudgement } from './useJudgement';

const MAX_DIGITS = 7;

/** Milliseconds without a key press before a judgement shows: the user may still be typing the number. */
const TYPING_PAUSE = 400;

/**
 * `vehicleId` is 0 if the screen was opened without a car. `initialDate`: the day of the expense that the reading belongs
 * to; `oldReading`: the reading that the log has for that expense.
 */
type Options = RecordKey & Pick<UnsavedReading, 'oldReading'> & { isEditable: boolean; initialDate?: string };

/**
 * The form of a new reading or, with `isEditable`, of a stored one, and the server's judgement of it. Untouched fields
 * follow the stored record.
 */
export function useMileageEntry({ isEditable, initialDate, oldReading: expenseReading, ...recordKey }: Options) {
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
  const startTyping = () => {
    setHasPressedKey(true);
    // A reading that is saved after midnight belongs to the day on which it was typed.
    if (!isEditable) setChosenDay((chosen) => chosen ?? drivingDate);
  };
  const oldReading = record
    ? { drivingDate: record.drivingDate, cumulativeMileage: record.cumulativeMileage }
    : expenseReading;
  const isUntouched =
    isEditable &&
    !hasPressedKey &&
    (!record || (record.drivingDate === drivingDate && record.cumulativeMileage === mileage));
  const { judgement, canBeSaved } = useJudgement(
    {
      vehicleId: recordKey.vehicleId,
      drivingDate,
      cumulativeMileage: number ? mileage : undefined,
      oldReading,
    },
    isUntouched,
  );
  const isPaused = useHasPaused(`${drivingDate} ${number}`, TYPING_PAUSE);

  return {
    /** As typed, with leading zeros. */
    digits: number,
    mileage,
    drivingDate,
    selectedDate,
    judgement: isPaused ? judgement : undefined,
    canBeSaved,
    selectDate,
    fillIn: (newReading: { mileage: number; day: string }) => {
      setNumber(String(newReading.mileage));
      selectDate(formatServerDate(newReading.day));
    },
    pressKey: (key: string) => {
      startTyping();
      if (number.length + key.length <= MAX_DIGITS) pressKeypad(key);
    },
    pressDelete: () => {
      startTyping();
      pressDeletePad();
    },
  };
}
