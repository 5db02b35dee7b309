import { useEffect, useRef } from 'react';
import { back } from '@/platform/back';

/** Keeps the back key for an open window: what lies below must not react to it. */
export function useBackKey(active: boolean, onBack?: () => void) {
  const handle = useRef(onBack);
  handle.current = onBack;
  useEffect(() => {
    if (!active) return undefined;
    return back.on(() => {
      handle.current?.();
      return true;
    });
  }, [active]);
}
