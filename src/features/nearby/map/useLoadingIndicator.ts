import { useCallback, useEffect, useState } from 'react';

/** Milliseconds of waiting before the loading indicator appears. Most lists load sooner. */
const SHOW_AFTER = 300;
/** Milliseconds after which the loading indicator disappears, even if no list has loaded. */
const HIDE_AFTER = 5000;

/**
 * The loading indicator over the screen: for the first list, and after `startWaiting()` for the next one. `isSettled`:
 * the current list has loaded or failed, which ends the waiting. So choose the next list in the same update as
 * `startWaiting()`.
 */
export function useLoadingIndicator(isSettled: boolean) {
  const [state, setState] = useState<'waiting' | 'visible' | 'hidden'>('waiting');
  useEffect(() => {
    if (state === 'hidden') return undefined;
    if (isSettled) return setState('hidden');
    const timer =
      state === 'waiting' ? setTimeout(setState, SHOW_AFTER, 'visible') : setTimeout(setState, HIDE_AFTER, 'hidden');
    return () => clearTimeout(timer);
  }, [state, isSettled]);
  const startWaiting = useCallback(() => setState('waiting'), []);
  const stop = useCallback(() => setState('hidden'), []);
  return { isVisible: state === 'visible', startWaiting, stop };
}
