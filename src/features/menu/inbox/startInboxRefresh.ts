import { invalidateTags } from '@/api/cacheTags';
import { lifecycle } from '@/platform/lifecycle';
import { push } from '@/platform/push';
import type { Unsubscribe } from '@/platform/unsubscribe';

/** Loads the inbox and the bell's count again when a message arrives, and whenever the user comes back to the app. */
export function startInboxRefresh(): Unsubscribe {
  const reload = () => void invalidateTags(['notice']);
  const unsubscribers = [push.onArrived(reload), lifecycle.on((state) => state === 'active' && reload())];
  return () => {
    for (const unsubscribe of unsubscribers) unsubscribe();
  };
}
