import { useEffect, useReducer } from 'react';
import type { DateArray } from '@/api/rest/newCar.types';
import { remainText, timeLeft } from '../dates';

/** The time that is left for quotes, as a text that changes every second. Undefined when no quotes are expected. */
export function useRemainTime(requestDate: DateArray | null | undefined, isExpecting: boolean) {
  const [, update] = useReducer((count: number) => count + 1, 0);
  const millisecondsLeft = isExpecting && requestDate ? timeLeft(requestDate) : undefined;
  const isRunning = (millisecondsLeft ?? 0) > 0;
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setInterval(update, 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return millisecondsLeft === undefined ? undefined : remainText(millisecondsLeft);
}
