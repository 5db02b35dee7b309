import { changed } from '@/api/facts';
import { lifecycle } from '@/platform/lifecycle';
import type { Off } from '@/platform/off';
import { push } from '@/platform/push';

/** The bell and the inbox ask anew when a message arrives, and whenever the app is opened again. */
export function followNotices(): Off {
  const ask = () => void changed(['notice']);
  const ends = [push.onArrived(ask), lifecycle.on((state) => state === 'active' && ask())];
  return () => {
    for (const end of ends) end();
  };
}
