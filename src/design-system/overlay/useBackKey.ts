import { useEffect, useRef } from 'react';
import { noteWindow } from '@/core/wish';
import { back } from '@/platform/back';

/** Keeps the back key for an open window: what lies below must not react to it. A hidden one leaves it alone. */
export function useBackKey(isHidden: boolean, onBack?: () => void) {
  const handle = useRef({ isHidden, onBack });
  handle.current = { isHidden, onBack };
  useEffect(() => {
    noteWindow();
    return back.on(() => {
      if (!handle.current.isHidden) handle.current.onBack?.();
      return !handle.current.isHidden;
    });
  }, []);
}
