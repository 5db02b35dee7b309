import { useRef } from 'react';
import type { ActionEventKey } from '@/api/analytics/actionEvent';
import { useAnalytics } from '@/api/analytics/useAnalytics';

/** Returns a function that sends the event at the first touch of a section, and only then. */
export function useFirstTouch(event: ActionEventKey) {
  const { sendEvent } = useAnalytics();
  const isSent = useRef(false);
  return () => {
    if (isSent.current) return;
    isSent.current = true;
    sendEvent(event);
  };
}
