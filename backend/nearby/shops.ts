import type { CarServiceShop } from '@/api/rest/nearby.types';
import { serviceBrands } from './brands';
import { type Site, sites } from './sites';

/** A shop with the codes that lists are filtered by, but without the data that differ from user to user. */
export type Shop = Omit<CarServiceShop, 'distance' | 'isMyLike'> & {
  /** 1: service centre, 3: car wash, 4: repair shop, 5: tyre shop, 8: charging station. */
  categoryId: number;
  fuelType?: 'elc' | 'hc';
  brandId?: number;
};
type Details = Omit<Shop, 'car_service_shop_id' | 'address' | 'latitude' | 'longitude' | 'contact'>;

/** `randomNumber`: from 0 to 1. */
const pick = <Item>(list: readonly Item[], randomNumber: number) =>
  list[Math.floor(randomNumber * list.length)] as Item;

/**
 * From eight or nine until between six and ten in the evening. `allDayChance`: how probable it is that a shop never
 * closes. The argument of `random` is no limit, but a key: each key gives a shop another number from 0 to 1.
 */
const openingHours = ({ random }: Site, allDayChance = 0) =>
  random(10) < allDayChance
    ? { operating_time: '24', start_time: '00:00:00', end_time: '24:00:00' }
    : { start_time: pick(['08:00:00', '09:00:00'], random(11)), end_time: `${18 + Math.floor(random(12) * 5)}:00:00` };

/** The plugs of fast chargers. */
const PLUGS = ['DC콤보', 'DC차데모', 'AC3상'];
const OPERATORS = ['환경부', '한국전력', '서울에너지공사', '이볼트', '그린차지'];
const CAR_PARKS = ['공영주차장', '오피스텔', '타워 지하주차장', '마트', '체육센터', '아파트'];

/**
 * The kinds of shops: how many there are, the least distance between two of them in metres, and their data. The codes
 * in `facilities` are explained in `features/nearby/facilities.ts`.
 */
const SHOP_KINDS: [count: number, minDistance: number, createDetails: (site: Site) => Details][] = [
  [
    420,
    90,
    ({ areaName, random, pickCodes }) => {
      const [slow, rapid] = [Math.floor(random(1) * 6), Math.floor(random(2) * 5)];
      const types = [...PLUGS.slice(0, rapid && 1 + Math.floor(random(3) * 3)), ...(slow || !rapid ? ['AC완속'] : [])];
      return {
        categoryId: 8,
        fuelType: 'elc',
        name: `${areaName} ${pick(CAR_PARKS, random(4))}`,
        facilities: pickCodes({ 24: 0.7 }),
        slow_cnt: slow || rapid ? slow : 2,
        rapid_cnt: rapid,
        // Some stations write blanks between the plugs.
        chargeType: types.join(random(9) < 0.3 ? ', ' : ','),
        parkingFreeYn: random(5) < 0.4 ? 'Y' : 'N',
        limitYn: random(6) < 0.2 ? 'Y' : 'N',
        useTime: random(7) < 0.7 ? '24시간 이용가능' : '07:00~23:00',
        busi_name: pick(OPERATORS, random(8)),
        car_type: rapid ? '모든 전기차' : '완속 충전이 되는 모든 전기차',
      };
    },
  ],
  [
    60,
    400,
    (site) => ({
      categoryId: 8,
      fuelType: 'hc',
      name: `${site.areaName} 수소충전소`,
      facilities: null,
      price: 9600 + Math.floor(site.random(1) * 6) * 100,
      curHydroInfo: {
        prfect_elctc_posbl_alge: Math.floor(site.random(2) * 30),
        wait_vhcle_alge: Math.floor(site.random(3) * 5),
      },
      ...openingHours(site, 0.2),
    }),
  ],
  [
    80,
    250,
    (site) => {
      const kind = pick(['손세차', '셀프세차장', '자동세차'] as const, site.random(1));
      const facilityCode = { 손세차: 'hw', 셀프세차장: 'sw', 자동세차: 'aw' }[kind];
      const facilities = site.pickCodes({ aw: 0.2, hw: 0.2, sw: 0.2, [facilityCode]: 1 });
      return {
        categoryId: 3,
        name: `${site.areaName} ${kind}`,
        facilities,
        ...openingHours(site, kind === '셀프세차장' ? 0.7 : 0),
      };
    },
  ],
  [
    70,
    300,
    (site) => {
      const { no: brandId, name } = pick(serviceBrands, site.random(1));
      return {
        categoryId: 1,
        brandId,
        name: `${name} 서비스센터 ${site.areaName}점`,
        facilities: null,
        ...openingHours(site),
      };
    },
  ],
  [
    100,
    180,
    (site) => {
      const grade = pick([1, 2, 2, 3, 3, 3, 3, 4], site.random(1));
      const nameEnding = ['', '종합정비', '자동차정비', '카센터', '모터스'][grade];
      const is_partner = site.random(2) < 0.25 ? 1 : 0;
      return {
        categoryId: 4,
        name: `${site.areaName}${nameEnding}`,
        facilities: null,
        inspection_type: grade,
        is_partner,
        ...openingHours(site),
      };
    },
  ],
  [
    60,
    300,
    (site) => ({
      categoryId: 5,
      name: `${site.areaName}타이어`,
      facilities: site.pickCodes({ it: 1, se: 0.5 }),
      ...openingHours(site),
    }),
  ],
];

/** All shops and charging stations of the map. */
export const shops: Shop[] = SHOP_KINDS.flatMap(([count, minDistance, createDetails], kind) =>
  sites({ count, seed: 10 + kind, minDistance, streetRanks: ['wide', 'street', 'lane'] }).map((site) => ({
    ...site.location,
    ...createDetails(site),
  })),
).map((shop, index) => ({ ...shop, car_service_shop_id: 5001 + index }));
