import { useEffect, useState } from 'react';
import type { DateArray } from '@/api/rest/newCar.types';
import { remainText, timeLeft } from '../dates';

/** The time that is left for quotes, as a text that changes every second; missing when none are expected. */
export function useRemainTime(requestDate: DateArray, isRunning: boolean) {
  const [left, setLeft] = useState(() => timeLeft(requestDate));
  const asked = requestDate.join();
  useEffect(() => {
    if (!isRunning) return undefined;
    const date = asked.split(',').map(Number);
    const tick = () => {
      const next = timeLeft(date);
      setLeft(next);
      if (!(next > 0)) clearInterval(ticking);
    };
    const ticking = setInterval(tick, 1000);
    tick();
    return () => clearInterval(ticking);
  }, [asked, isRunning]);
  return isRunning ? remainText(left) : undefined;
}
