import { useEffect, useState } from 'react';
import type { DateArray } from '@/api/rest/newCar.types';
import { remainText, timeLeft } from '../dates';

/** The time that is left for quotes, as a text that changes every second; missing when none are expected. */
export function useRemainTime(requestDate: DateArray, isRunning: boolean) {
  const [left, setLeft] = useState(() => timeLeft(requestDate));
  // As a text, because each answer of the server brings a new array, also for the same date.
  const requestedAt = requestDate.join();
  useEffect(() => {
    if (!isRunning) return undefined;
    const date = requestedAt.split(',').map(Number);
    const tick = () => {
      const next = timeLeft(date);
      setLeft(next);
      // Not `next <= 0`: without a date `next` is NaN.
      if (!(next > 0)) clearInterval(ticking);
    };
    const ticking = setInterval(tick, 1000);
    tick();
    return () => clearInterval(ticking);
  }, [requestedAt, isRunning]);
  return isRunning ? remainText(left) : undefined;
}
