import { invalidateFacts } from '@/api/facts';
import { lifecycle } from '@/platform/lifecycle';
import { push } from '@/platform/push';
import type { Unsubscribe } from '@/platform/unsubscribe';

/** Loads the inbox and the bell's count again when a message arrives, and whenever the app is opened again. */
export function followNotices(): Unsubscribe {
  const reload = () => void invalidateFacts(['notice']);
  const ends = [push.onArrived(reload), lifecycle.on((state) => state === 'active' && reload())];
  return () => {
    for (const end of ends) end();
  };
}
