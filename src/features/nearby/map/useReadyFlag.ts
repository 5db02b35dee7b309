import { useCallback, useEffect, useState } from 'react';

/** Milliseconds before a wait is shown. Most lists are there sooner. */
const PATIENCE = 300;
/** Milliseconds after which the sign of waiting goes, even if no list has come. */
const LIMIT = 5000;

/** Whether the screen shows that it waits for a list: for the first one, and after `wait()` for the next one. */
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
