import { now, type World } from '../world';

/** Takes points that have run out by the world's time off their balances. */
export function expirePoints(world: World) {
  const { points, pointHistory, expiringPoints } = world.payment;
  for (const expiring of expiringPoints) {
    const { accountId, at, balance } = expiring;
    if (balance === 0 || at > now(world)) continue;
    expiring.balance = 0;
    points[accountId] = (points[accountId] ?? 0) - balance;
    const entry = { amount: -balance, point_status: 'E', reason: '유효기간 만료', service_gbn: 'ETC' };
    pointHistory.unshift({ accountId, at, ...entry });
  }
}
