import { changed } from '@/api/facts';
import { lifecycle } from '@/platform/lifecycle';
import type { Off } from '@/platform/off';
import { push } from '@/platform/push';

/** Loads the inbox and the bell's count again when a message arrives, and whenever the app is opened again. */
export function followNotices(): Off {
  const reload = () => void changed(['notice']);
  const ends = [push.onArrived(reload), lifecycle.on((state) => state === 'active' && reload())];
  return () => {
    for (const end of ends) end();
  };
}
