import { useEffect, useRef } from 'react';
import { recordOverlayOpening } from '@/core/openWhenReady';
import { back } from '@/platform/back';

/** `isActive`: the back key calls `onBack` and does nothing else. It is false while the window or screen is covered. */
type BackKeyProps = { isActive: boolean; onBack?: () => void };

/**
 * For windows and screens that handle the back key. If the user opens one while an earlier tap still waits in
 * `openWhenReady`, that tap opens nothing any more: it would open above them.
 */
export function useBackKey(props: BackKeyProps) {
  const latestProps = useRef(props);
  latestProps.current = props;
  useEffect(() => {
    recordOverlayOpening();
    return back.on(() => {
      const { isActive, onBack } = latestProps.current;
      if (isActive) onBack?.();
      return isActive;
    });
  }, []);
}
