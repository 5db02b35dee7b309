import { useCallback, useEffect, useState } from 'react';

/** Milliseconds until a wait is shown: most lists are there sooner. */
const PATIENCE = 300;
/** And until it ends, whether or not anything has come. */
const LIMIT = 5000;

/** The screen waits for its first list, and for the one of another category when it is told to. */
export function useReadyFlag(isSettled: boolean) {
  const [state, setState] = useState<'waiting' | 'shown' | 'ready'>('waiting');
  useEffect(() => {
    if (state === 'ready') return undefined;
    if (isSettled) return setState('ready');
    const timer = state === 'waiting' ? setTimeout(setState, PATIENCE, 'shown') : setTimeout(setState, LIMIT, 'ready');
    return () => clearTimeout(timer);
  }, [state, isSettled]);
  const wait = useCallback(() => setState('waiting'), []);
  const stopWaiting = useCallback(() => setState('ready'), []);
  return { isWaitShown: state === 'shown', wait, stopWaiting };
}
