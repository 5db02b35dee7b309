import type { CarServiceShop, ChargerStatus } from '@/api/rest/nearby.types';
import { dayjs, parseKoreanTime } from '@/core/date';

export const FREE = '충전가능';
const BUSY = '충전중';
/** The states of chargers, in the order in which the chargers are listed. */
const STATES = [FREE, BUSY, '통신이상', '운영중지', '점검중', '상태미확인'];

/** The time at which the present state of a charger began; null if it is not known. */
const stateStartOf = ({ stat, lastTedt, nowTsdt }: ChargerStatus) => (stat === FREE ? lastTedt : nowTsdt) ?? null;
/** Whether the charger's card tells how long the state has lasted. */
const hasDuration = ({ stat }: ChargerStatus) => stat === FREE || stat === BUSY;

/**
 * The chargers of one speed: free ones first, then by state. Among free or busy ones the latest change comes first.
 * A charger in any other state than `STATES` is counted, but not listed.
 */
export function chargerGroup({ curChargerInfo }: CarServiceShop, speed: ChargerStatus['chgerSpeed']) {
  const chargers = curChargerInfo?.filter(({ chgerSpeed }) => chgerSpeed === speed) ?? [];
  const list = STATES.flatMap((state) => {
    const chargersInState = chargers.filter(({ stat }) => stat === state);
    // Times are digits with the year first: the later one is the larger number.
    return chargersInState.sort((a, b) => (hasDuration(a) ? Number(stateStartOf(b)) - Number(stateStartOf(a)) : 0));
  });
  return { list, count: chargers.length, rechargeableCount: list.filter(({ stat }) => stat === FREE).length };
}

const durationText = (minutes: number) => {
  const hours = Math.floor(minutes / 60);
  if (hours >= 24) return `${Math.floor(hours / 24)}일`;
  return hours > 0 ? `${hours}시간 ${minutes % 60}분` : `${minutes}분`;
};

/** The time since a free charger was last used, or since a car began to charge. */
export function getDiffTime(charger: ChargerStatus, now: Date) {
  const minutes = Math.max(0, dayjs(now).diff(parseKoreanTime(stateStartOf(charger)), 'minute'));
  if (!hasDuration(charger) || Number.isNaN(minutes)) return undefined;
  return charger.stat === FREE ? `${durationText(minutes)} 전 사용` : `${durationText(minutes)} 경과`;
}

const SLOW_PLUG = 'AC완속';
export const speedOfPlug = (type: string): ChargerStatus['chgerSpeed'] => (type === SLOW_PLUG ? 'slow' : 'rapid');
/** The plug types of a station. Some stations have blanks between them. */
export const plugsOf = ({ chargeType }: CarServiceShop) => chargeType?.split(',').map((type) => type.trim()) ?? [];
/** The plug types of a station's slow chargers or of its fast chargers, as one text. */
export const plugTypes = (station: CarServiceShop, speed: ChargerStatus['chgerSpeed']) =>
  plugsOf(station)
    .filter((type) => speedOfPlug(type) === speed)
    .join();
