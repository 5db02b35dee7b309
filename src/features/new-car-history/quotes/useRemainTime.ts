import { useEffect, useState } from 'react';
import type { DateArray } from '@/api/rest/newCar.types';
import { remainText, timeLeft } from '../dates';

/** How long quotes can still come, second by second; nothing for a request that gets none. */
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
