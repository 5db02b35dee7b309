import { useEffect, useState } from 'react';
import { now } from '@/core/clock';
import { getNumberBetweenMinMax } from '@/core/format';

/** Seconds in which the number of an SMS counts. */
const WINDOW = 180;

/** What is left of them since the given time, all of them without one. They pass while the app sleeps too. */
export function useSecondsLeft(startedAt?: number) {
  const [time, setTime] = useState(() => now().getTime());
  const passed = startedAt === undefined ? 0 : Math.floor((time - startedAt) / 1000);
  const left = getNumberBetweenMinMax(WINDOW - passed, 0, WINDOW);
  const isRunning = startedAt !== undefined && left > 0;
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setInterval(() => setTime(now().getTime()), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return left;
}
