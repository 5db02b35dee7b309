import { useEffect, useRef } from 'react';
import { invalidateTags } from '@/api/cacheTags';
import { useToday } from '@/core/clock';

/**
 * Loads what the server changes overnight, in an app that was left open: repeating expenses, policies, coupons,
 * points, the day's fuel prices, damage estimates, and banners and offers, which end with a day.
 */
export function useNewDay() {
  const today = useToday();
  const lastDay = useRef(today);
  useEffect(() => {
    if (lastDay.current === today) return;
    lastDay.current = today;
    void invalidateTags(['expense', 'policy', 'coupon', 'point', 'fuelPrice', 'damageEstimate', 'offer']);
  }, [today]);
}
