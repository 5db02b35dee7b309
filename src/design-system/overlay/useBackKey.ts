import { useEffect, useRef } from 'react';
import { recordOverlayOpening } from '@/core/openWhenReady';
import { back } from '@/platform/back';

/**
 * The back key calls the window's `onBack` and does nothing else, unless the window is hidden. What an earlier tap was
 * about to open does not open above the window.
 */
export function useBackKey(isHidden: boolean, onBack?: () => void) {
  const latestProps = useRef({ isHidden, onBack });
  latestProps.current = { isHidden, onBack };
  useEffect(() => {
    recordOverlayOpening();
    return back.on(() => {
      if (!latestProps.current.isHidden) latestProps.current.onBack?.();
      return !latestProps.current.isHidden;
    });
  }, []);
}
