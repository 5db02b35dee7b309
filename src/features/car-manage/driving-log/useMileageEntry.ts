import { useState } from 'react';
import {
  type CalendarDate,
  formatServerDate,
  handleFormattedSelectedServerDate,
  useTodayDate,
} from '@/core/calendarDate';
import { useKeypad } from '../keypad/useKeypad';
import type { DrivingLogEntry, RecordKey } from './drivingLogApi';
import { useDrivingLogDetail } from './queries';
import { useJudgement } from './useJudgement';

const MAX_DIGITS = 7;

type Values = { mileage: number; day: string };

/** The form of a reading, with the server's judgement of it. With `isEditable` it is filled from the stored record. */
export function useMileageEntry({ isEditable, ...key }: RecordKey & { isEditable: boolean }) {
  const { number, setNumber, pressKeypad, pressDeletePad } = useKeypad();
  const [chosenDate, setSelectedDate] = useState<CalendarDate>();
  const today = useTodayDate();
  const selectedDate = chosenDate ?? today;
  /** The user has pressed a key. */
  const [isChanged, setIsChanged] = useState(false);
  /** The user has entered something: the stored record must not replace it when it arrives later. */
  const [isTouched, setIsTouched] = useState(false);
  const [loaded, setLoaded] = useState<DrivingLogEntry>();

  const take = ({ mileage, day }: Values) => {
    setNumber(String(mileage));
    setSelectedDate(formatServerDate(day));
  };
  const record = useDrivingLogDetail(key).data?.payload;
  if (record && record !== loaded && !isTouched) {
    setLoaded(record);
    take({ mileage: record.cumulativeMileage, day: record.drivingDate });
  }

  const mileage = Number(number);
  const drivingDate = handleFormattedSelectedServerDate(selectedDate);
  const reading = { vehicleId: key.vehicleId, drivingDate, cumulativeMileage: number ? mileage : undefined };
  const judged = useJudgement(reading, key.vehicleId !== 0 && (!isEditable || isChanged));

  const onKey = () => {
    setIsTouched(true);
    setIsChanged(true);
  };
  return {
    /** As typed, with leading zeros. */
    digits: number,
    mileage,
    drivingDate,
    selectedDate,
    ...judged,
    selectDate: (date: CalendarDate) => {
      setIsTouched(true);
      setSelectedDate(date);
    },
    takeOver: (values: Values) => {
      setIsTouched(true);
      take(values);
    },
    pressKey: (key: string) => {
      onKey();
      if (number.length + key.length <= MAX_DIGITS) pressKeypad(key);
    },
    pressDelete: () => {
      onKey();
      pressDeletePad();
    },
  };
}
