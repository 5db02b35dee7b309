import { useEffect, useState } from 'react';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';

const SCAN_TIMEOUT = 60_000;

/** Gives up after a minute of scanning, and asks how to go on. */
export function useScanTimeout(isScanning: boolean, enterByHand: () => void) {
  const [isTimedOut, setIsTimedOut] = useState(false);
  const [retries, setRetries] = useState(0);
  useEffect(() => {
    if (!isScanning || isTimedOut) return undefined;
    const timer = setTimeout(() => {
      setIsTimedOut(true);
      GlobalBaseModal.open({
        title: '스캔 시간이 초과되었어요',
        desc: '다시 시도하거나\n카드 정보를 직접 입력해 주세요',
        confirmTitle: '직접 입력',
        onConfirmPress: enterByHand,
        cancelTitle: '다시 시도',
        onCancelPress: () => {
          setIsTimedOut(false);
          setRetries((count) => count + 1);
        },
      });
    }, SCAN_TIMEOUT);
    return () => clearTimeout(timer);
  }, [isScanning, isTimedOut, enterByHand]);
  return { isTimedOut, retries };
}
