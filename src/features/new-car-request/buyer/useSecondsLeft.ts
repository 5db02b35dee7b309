import { useEffect, useState } from 'react';
import { now } from '@/core/clock';
import { getNumberBetweenMinMax } from '@/core/format';

/** Seconds for which the code of an SMS is valid. */
const VALID_SECONDS = 180;

/** Seconds until the code expires; 180 before an SMS is sent. They also pass while the app is in the background. */
export function useSecondsLeft(smsSentAt?: number) {
  const [time, setTime] = useState(() => now().getTime());
  const elapsedSeconds = smsSentAt === undefined ? 0 : Math.floor((time - smsSentAt) / 1000);
  // `time` stands still while no code is valid, so a new SMS may be later than it: 180 seconds are left then, not more.
  const secondsLeft = getNumberBetweenMinMax(VALID_SECONDS - elapsedSeconds, 0, VALID_SECONDS);
  const isRunning = smsSentAt !== undefined && secondsLeft > 0;
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setInterval(() => setTime(now().getTime()), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return secondsLeft;
}
