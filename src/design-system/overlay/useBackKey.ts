import { useEffect, useRef } from 'react';
import { recordOverlayOpening } from '@/core/openWhenReady';
import { back } from '@/platform/back';

/** Gives the back key to an open window, unless the window is hidden. */
export function useBackKey(isHidden: boolean, onBack?: () => void) {
  const handle = useRef({ isHidden, onBack });
  handle.current = { isHidden, onBack };
  useEffect(() => {
    recordOverlayOpening();
    return back.on(() => {
      if (!handle.current.isHidden) handle.current.onBack?.();
      return !handle.current.isHidden;
    });
  }, []);
}
