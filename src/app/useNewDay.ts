import { useEffect, useRef } from 'react';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { useToday } from '@/core/clock';

/** What the server changes by itself when a day begins: the next policy, monthly entries, coupons and points that end. */
const OF_THE_DAY: ReadonlySet<unknown> = new Set([
  keys.MY_CAR_LIST,
  keys.RENEW_INSURANCE_INFO,
  keys.EXPENDITURE_LOG_LIST,
  keys.EXPENDITURE_LOG_TOTAL_AMOUNT,
  keys.COUPON_LIST,
  keys.CURRENT_POINT,
  keys.DISAPPEAR_SCHEDULED_POINT,
]);

/** Asks again for what is shown of it in an app that was left open. */
export function useNewDay() {
  const today = useToday();
  const last = useRef(today);
  useEffect(() => {
    if (last.current === today) return;
    last.current = today;
    void queryClient.invalidateQueries({ predicate: ({ queryKey: [name] }) => OF_THE_DAY.has(name) });
  }, [today]);
}
