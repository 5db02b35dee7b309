import { useEffect, useState } from 'react';
import type { DateArray } from '@/api/rest/newCar.types';
import { remainText, timeLeft } from '../dates';

/** The time that is left for quotes, as a text that changes every second. Undefined when no quotes are expected. */
export function useRemainTime(requestDate: DateArray | null | undefined, isExpecting: boolean) {
  const isRunning = isExpecting && !!requestDate;
  const [millisecondsLeft, setMillisecondsLeft] = useState(() => timeLeft(requestDate ?? []));
  // The effect depends on a text, because each reply of the server has a new array, also for the same date.
  const requestedAt = requestDate?.join() ?? '';
  useEffect(() => {
    if (!isRunning) return undefined;
    const date = requestedAt.split(',').map(Number);
    const update = () => {
      const next = timeLeft(date);
      setMillisecondsLeft(next);
      // Not `next <= 0`: without a date `next` is NaN.
      if (!(next > 0)) clearInterval(timer);
    };
    const timer = setInterval(update, 1000);
    update();
    return () => clearInterval(timer);
  }, [requestedAt, isRunning]);
  return isRunning ? remainText(millisecondsLeft) : undefined;
}
