import { useEffect, useState } from 'react';
import { now } from '@/core/clock';
import { getNumberBetweenMinMax } from '@/core/format';

/** Seconds for which the code of an SMS is valid. */
const VALID_SECONDS = 180;

/** Seconds until the code expires; 180 before an SMS is sent. They also pass while the app is in the background. */
export function useSecondsLeft(startedAt?: number) {
  const [time, setTime] = useState(() => now().getTime());
  const elapsedSeconds = startedAt === undefined ? 0 : Math.floor((time - startedAt) / 1000);
  const secondsLeft = getNumberBetweenMinMax(VALID_SECONDS - elapsedSeconds, 0, VALID_SECONDS);
  const isRunning = startedAt !== undefined && secondsLeft > 0;
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setInterval(() => setTime(now().getTime()), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return secondsLeft;
}
