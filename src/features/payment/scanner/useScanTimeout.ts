import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { useIsOnTop } from '@/core/useScreenStatus';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { lifecycle } from '@/platform/lifecycle';

const SCAN_TIMEOUT = 60_000;

/**
 * After a minute of scanning, tells the scanner to stop and asks the user how to go on. The minute begins again when the
 * user returns to the app.
 */
export function useScanTimeout(isScanning: boolean, enterByHand: () => void) {
  const [isTimedOut, setIsTimedOut] = useState(false);
  const [retries, setRetries] = useState(0);
  const isOnTop = useIsOnTop();
  const isInBackground = useSyncExternalStore(lifecycle.on, () => lifecycle.state === 'background');
  const retry = useCallback(() => {
    setIsTimedOut(false);
    setRetries((count) => count + 1);
  }, []);
  useEffect(() => {
    // A link has closed the dialog and opened another screen: when the user returns, the scanner works again.
    if (isTimedOut && !isOnTop) retry();
  }, [isTimedOut, isOnTop, retry]);
  useEffect(() => {
    if (!isScanning || isTimedOut || isInBackground) return undefined;
    const timer = setTimeout(() => {
      setIsTimedOut(true);
      GlobalBaseModal.open({
        title: '스캔 시간이 초과되었어요',
        desc: '다시 시도하거나\n카드 정보를 직접 입력해 주세요',
        confirmTitle: '직접 입력',
        onConfirmPress: enterByHand,
        cancelTitle: '다시 시도',
        onCancelPress: retry,
      });
    }, SCAN_TIMEOUT);
    return () => clearTimeout(timer);
  }, [isScanning, isTimedOut, isInBackground, enterByHand, retry]);
  return {
    isTimedOut,
    /** Grows with each new attempt, for what begins again with it. */
    retries,
  };
}
