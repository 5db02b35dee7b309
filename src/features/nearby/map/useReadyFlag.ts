import { useCallback, useEffect, useState } from 'react';

/** Milliseconds before a loading sign shows. Most lists are there sooner. */
const PATIENCE = 300;
/** Milliseconds after which the loading sign goes, even if no list has come. */
const LIMIT = 5000;

/** Whether the screen shows a loading sign: while the first list loads, and after `wait()` while the next one does. */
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
