import { localSettings } from '@/core/settings.types';
import { runControl } from './controls';
import { handleRequest } from './handleRequest';
import { worldOf } from './runningWorlds';
import { now } from './world';

const WORLD = 'expiry';
const DAY = 24 * 60 * 60;

async function load(path: string) {
  const headers = { 'x-world': WORLD, authorization: 'Bearer token-1001' };
  const { NEW_CAR_POINT_KEY, NEW_CAR_DRIVER_KEY } = localSettings('');
  const key = { 'x-api-key': path.includes('/point/') ? NEW_CAR_POINT_KEY : NEW_CAR_DRIVER_KEY };
  const reply = await handleRequest(new Request(`http://localhost/api${path}`, { headers: { ...headers, ...key } }));
  return (await reply.json()).payload;
}
const passDays = (days: number) => runControl('clock', worldOf(WORLD), { advanceSeconds: days * DAY });

beforeEach(() => runControl('start', worldOf(WORLD), { name: 'owner', now: '2026-12-23T09:00:00+09:00' }));

test('points leave the balance on the day on which they expire', async () => {
  const world = worldOf(WORLD);
  const at = new Date(now(world).getTime() + 2 * DAY * 1000);
  world.payment.expiringPoints.push({ accountId: 1001, balance: 300, at });
  expect(await load('/newcar/v1/point/1001')).toEqual({ amount: 2300 });
  passDays(3);
  expect(await load('/newcar/v1/point/1001')).toEqual({ amount: 2000 });
  expect(await load('/newcar/v1/point/1001/expired')).toEqual([]);
  expect(await load('/newcar/v1/point/1001/list')).toMatchObject([
    { amount: -300, reason: '유효기간 만료', create_dt: [2026, 12, 25, 9, 0, 0] },
  ]);
});

test('the inbox keeps messages for 90 days', async () => {
  const countMessages = async () => (await load('/vehicle/v2/driver/notification')).content.length;
  expect(await countMessages()).toBeGreaterThan(0);
  passDays(91);
  expect(await countMessages()).toBe(0);
});

test('a closed quote request is deleted 180 days after it was made', async () => {
  const listIds = async () =>
    (await load('/newcar/v1/matching/request')).content.map(
      (row: { matching_request_id: number }) => row.matching_request_id,
    );
  expect(await listIds()).toContain(7101);
  // It was made 95 days ago.
  passDays(84);
  expect(await listIds()).toContain(7101);
  passDays(1);
  expect(await listIds()).not.toContain(7101);
});
