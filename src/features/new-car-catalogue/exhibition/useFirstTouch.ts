import { useRef } from 'react';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';

/** Tells once for as long as a section stands that somebody has touched it. */
export function useFirstTouch(event: ActionEventKey) {
  const { sendEvent } = useAnalytics();
  const isTold = useRef(false);
  return () => {
    if (isTold.current) return;
    isTold.current = true;
    sendEvent(event);
  };
}
