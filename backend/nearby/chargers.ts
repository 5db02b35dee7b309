import type { ChargerStatus } from '@/api/rest/nearby.types';
import { koreanTime } from '../day';
import { chance } from '../map/ground';
import { now, type World } from '../world';
import type { Shop } from './shops';

const FREE = '충전가능';
const BUSY = '충전중';
const OUT_OF_ORDER = ['통신이상', '운영중지', '점검중', '상태미확인'];

const MINUTE = 60_000;

/** The time in Korea as YYYYMMDDHHmmss. */
const stamp = (time: number) => koreanTime(new Date(time)).replace(/\D/g, '');

function firstSeen({ car_service_shop_id: id, rapid_cnt, slow_cnt }: Shop, time: number): ChargerStatus[] {
  const speeds = [...Array<'rapid'>(rapid_cnt ?? 0).fill('rapid'), ...Array<'slow'>(slow_cnt ?? 0).fill('slow')];
  return speeds.map((chgerSpeed, index) => {
    const luck = (question: number) => chance(id, index, question);
    const broken = OUT_OF_ORDER[Math.floor(luck(1) * OUT_OF_ORDER.length)] as string;
    const working = luck(4) < 0.55 ? FREE : BUSY;
    const began = time - luck(2) * 90 * MINUTE;
    return {
      chgerId: String(index + 1).padStart(2, '0'),
      chgerSpeed,
      stat: luck(3) < 0.1 ? broken : working,
      lastTedt: stamp(began - luck(5) ** 4 * 3000 * MINUTE),
      nowTsdt: stamp(began),
    };
  });
}

/** The present state of the chargers of a station. */
export const chargersOf = (world: World, shop: Shop): ChargerStatus[] =>
  world.nearby.chargers[shop.car_service_shop_id] ?? firstSeen(shop, now(world).getTime());

const works = ({ stat }: ChargerStatus) => stat === FREE || stat === BUSY;
const since = ({ stat, lastTedt, nowTsdt }: ChargerStatus) => (stat === FREE ? lastTedt : nowTsdt);

/** Changes one charger each time that a station is opened again: a car has come or left. */
export function lookAgain(world: World, shop: Shop) {
  const id = shop.car_service_shop_id;
  const chargers = chargersOf(world, shop);
  const time = stamp(now(world).getTime());
  const [next] = chargers.filter(works).sort((one, other) => Number(since(one)) - Number(since(other)));
  const changed = next?.stat === FREE ? { stat: BUSY, nowTsdt: time } : { stat: FREE, lastTedt: time };
  const isFirst = !world.nearby.chargers[id];
  world.nearby.chargers[id] = isFirst ? chargers : chargers.map((one) => (one === next ? { ...one, ...changed } : one));
}
