import { dayjs } from '@/core/date';
import { policyEnd } from '@/core/policy';

/** Calendar days until a policy that began on the join date ends: 0 on its last day, negative after it. */
export const daysUntilPolicyEnd = (insuranceJoinDate: string, today: Date) =>
  policyEnd(insuranceJoinDate).startOf('day').diff(dayjs(today).startOf('day'), 'day');

export type PolicyState = 'beforeRegister' | 'afterRegister' | 'expireIn30days' | 'expireDday' | 'expired';

export function policyStateOf(days: number | undefined): PolicyState {
  if (days === undefined) return 'beforeRegister';
  if (days > 30) return 'afterRegister';
  if (days > 0) return 'expireIn30days';
  return days === 0 ? 'expireDday' : 'expired';
}
