import { useEffect, useRef } from 'react';
import { invalidateTags } from '@/api/cacheTags';
import { queryClient } from '@/api/queryClient';
import { now, useToday } from '@/core/clock';
import { lifecycle } from '@/platform/lifecycle';

/** Milliseconds in the background after which all shown data load again, as they would after a new start. */
const LONG_ABSENCE = 10 * 60 * 1000;
/** Milliseconds after which the cars load again, and only they: an expense must not go to a former main car. */
const SHORT_ABSENCE = 30 * 1000;

function refetchAfterAbsence() {
  // iOS may start the app in the background, for a message: the user then opens it hours later.
  let leftAt = lifecycle.state === 'active' ? undefined : now().getTime();
  return lifecycle.on((state) => {
    if (state !== 'active') leftAt ??= now().getTime();
    else {
      const absence = leftAt === undefined ? 0 : now().getTime() - leftAt;
      leftAt = undefined;
      if (absence >= LONG_ABSENCE) {
        void queryClient.refetchQueries({ type: 'active', stale: true }, { cancelRefetch: false });
      } else if (absence >= SHORT_ABSENCE) void invalidateTags(['car']).catch(() => {});
    }
  });
}

/**
 * Keeps the data of an app that stays open for days up to date. At midnight it loads what the server changes overnight:
 * repeating expenses, policies, coupons, points, the day's fuel prices, damage estimates, and banners and offers, which
 * end with a day.
 */
export function useFreshData() {
  const today = useToday();
  const lastDay = useRef(today);
  useEffect(() => {
    if (lastDay.current === today) return;
    lastDay.current = today;
    void invalidateTags(['expense', 'policy', 'coupon', 'point', 'fuelPrice', 'damageEstimate', 'offer']);
  }, [today]);
  useEffect(refetchAfterAbsence, []);
}
