import { useEffect, useRef } from 'react';
import { changed } from '@/api/facts';
import { useToday } from '@/core/clock';

/** In an app that was left open, the server's own changes of the night load: entries that repeat, policies, what expires. */
export function useNewDay() {
  const today = useToday();
  const last = useRef(today);
  useEffect(() => {
    if (last.current === today) return;
    last.current = today;
    void changed(['expense', 'policy', 'coupon', 'point']);
  }, [today]);
}
