import type { ChargerStatus } from '@/api/rest/nearby.types';
import { koreanTime } from '../day';
import { seededRandom } from '../map/ground';
import { now, type World } from '../world';
import type { Shop } from './shops';

const FREE = '충전가능';
const BUSY = '충전중';
const OUT_OF_ORDER = ['통신이상', '운영중지', '점검중', '상태미확인'];

const MINUTE = 60_000;

/** The time in Korea as YYYYMMDDHHmmss. */
const stamp = (time: number) => koreanTime(new Date(time)).replace(/\D/g, '');

function initialChargers({ car_service_shop_id: id, rapid_cnt, slow_cnt }: Shop, time: number): ChargerStatus[] {
  const speeds = [...Array<'rapid'>(rapid_cnt ?? 0).fill('rapid'), ...Array<'slow'>(slow_cnt ?? 0).fill('slow')];
  return speeds.map((chgerSpeed, index) => {
    const random = (key: number) => seededRandom(id, index, key);
    const brokenState = OUT_OF_ORDER[Math.floor(random(1) * OUT_OF_ORDER.length)] as string;
    const workingState = random(4) < 0.55 ? FREE : BUSY;
    const chargeStart = time - random(2) * 90 * MINUTE;
    // A busy charger has been charging since `nowTsdt`, a free one has been free since `lastTedt`, perhaps for days.
    return {
      chgerId: String(index + 1).padStart(2, '0'),
      chgerSpeed,
      stat: random(3) < 0.1 ? brokenState : workingState,
      lastTedt: stamp(chargeStart - random(5) ** 4 * 3000 * MINUTE),
      nowTsdt: stamp(chargeStart),
    };
  });
}

/** The present state of the chargers of a station. */
export const chargersOf = (world: World, shop: Shop): ChargerStatus[] =>
  world.nearby.chargers[shop.car_service_shop_id] ?? initialChargers(shop, now(world).getTime());

const isWorking = ({ stat }: ChargerStatus) => stat === FREE || stat === BUSY;
const stateStartOf = ({ stat, lastTedt, nowTsdt }: ChargerStatus) => (stat === FREE ? lastTedt : nowTsdt);

/** Changes one charger each time that a station is opened again: a car has come or left. */
export function changeOneCharger(world: World, shop: Shop) {
  const id = shop.car_service_shop_id;
  const chargers = chargersOf(world, shop);
  const time = stamp(now(world).getTime());
  const [longestUnchanged] = chargers
    .filter(isWorking)
    .sort((a, b) => Number(stateStartOf(a)) - Number(stateStartOf(b)));
  const newState = longestUnchanged?.stat === FREE ? { stat: BUSY, nowTsdt: time } : { stat: FREE, lastTedt: time };
  const isFirstVisit = !world.nearby.chargers[id];
  world.nearby.chargers[id] = isFirstVisit
    ? chargers
    : chargers.map((charger) => (charger === longestUnchanged ? { ...charger, ...newState } : charger));
}
