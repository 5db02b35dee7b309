import { daysUntilPolicyEnd, policyStateOf } from './policyDays';

test.each([
  ['20260123', 31, 'afterRegister'],
  ['2026-01-22', 30, 'expireIn30days'],
  ['20251224', 1, 'expireIn30days'],
  ['20251223', 0, 'expireDday'],
  ['20251222', -1, 'expired'],
])('late on 23 December 2026 a policy from %s has %i days left', (joinDate, days, state) => {
  const daysLeft = daysUntilPolicyEnd(joinDate, new Date('2026-12-23T23:59:00+09:00'));
  expect(daysLeft).toBe(days);
  expect(policyStateOf(daysLeft)).toBe(state);
});

test('a policy from a leap day ends on 28 February', () => {
  expect(daysUntilPolicyEnd('20240229', new Date('2025-02-28T00:01:00+09:00'))).toBe(0);
});
