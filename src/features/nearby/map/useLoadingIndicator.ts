import { useCallback, useEffect, useRef, useState } from 'react';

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
  const [isVisible, setIsVisible] = useState(false);
  const [waitCount, setWaitCount] = useState(0);
  /** No state: a wait that ends before the indicator appears must not draw the screen again. */
  const isWaiting = useRef(true);
  const stop = useCallback(() => {
    isWaiting.current = false;
    setIsVisible(false);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each wait has timers of its own
  useEffect(() => {
    if (isSettled) stop();
    if (!isWaiting.current) return undefined;
    const showTimer = setTimeout(() => setIsVisible(isWaiting.current), SHOW_AFTER);
    const hideTimer = setTimeout(stop, SHOW_AFTER + HIDE_AFTER);
    return () => {
      clearTimeout(showTimer);
      clearTimeout(hideTimer);
    };
  }, [isSettled, waitCount, stop]);
  const startWaiting = useCallback(() => {
    isWaiting.current = true;
    setWaitCount((count) => count + 1);
  }, []);
  return { isVisible, startWaiting, stop };
}
