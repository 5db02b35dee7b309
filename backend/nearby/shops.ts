import type { CarServiceShop } from '@/api/rest/nearby.types';
import { serviceBrands } from './brands';
import { type Site, sites } from './sites';

/** A shop without the likes of an account, and the codes that lists are filtered by. */
export type Shop = Omit<CarServiceShop, 'distance' | 'isMyLike'> & {
  categoryId: number;
  fuelType?: 'elc' | 'hc';
  brandId?: number;
};
type Details = Omit<Shop, 'car_service_shop_id' | 'address' | 'latitude' | 'longitude' | 'contact'>;

const pick = <One>(list: readonly One[], luck: number) => list[Math.floor(luck * list.length)] as One;

/** Opening hours: from eight or nine until some time between six and ten in the evening. Some shops never close. */
const hours = ({ luck }: Site, allDay = 0) =>
  luck(10) < allDay
    ? { operating_time: '24', start_time: '00:00:00', end_time: '24:00:00' }
    : { start_time: pick(['08:00:00', '09:00:00'], luck(11)), end_time: `${18 + Math.floor(luck(12) * 5)}:00:00` };

const PLUGS = ['DC콤보', 'DC차데모', 'AC3상'];
const OPERATORS = ['환경부', '한국전력', '서울에너지공사', '이볼트', '그린차지'];
const CAR_PARKS = ['공영주차장', '오피스텔', '타워 지하주차장', '마트', '체육센터', '아파트'];

/** For each kind of shop: how many there are, how close together, and how one is made. */
const kinds: [count: number, apart: number, details: (site: Site) => Details][] = [
  [
    420,
    90,
    ({ called, luck, some }) => {
      const [slow, rapid] = [Math.floor(luck(1) * 6), Math.floor(luck(2) * 5)];
      const types = [...PLUGS.slice(0, rapid && 1 + Math.floor(luck(3) * 3)), ...(slow || !rapid ? ['AC완속'] : [])];
      return {
        categoryId: 8,
        fuelType: 'elc',
        name: `${called} ${pick(CAR_PARKS, luck(4))}`,
        facilities: some({ 24: 0.7 }),
        slow_cnt: slow || rapid ? slow : 2,
        rapid_cnt: rapid,
        chargeType: types.join(),
        parkingFreeYn: luck(5) < 0.4 ? 'Y' : 'N',
        limitYn: luck(6) < 0.2 ? 'Y' : 'N',
        useTime: luck(7) < 0.7 ? '24시간 이용가능' : '07:00~23:00',
        busi_name: pick(OPERATORS, luck(8)),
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
      name: `${site.called} 수소충전소`,
      facilities: null,
      price: 9600 + Math.floor(site.luck(1) * 6) * 100,
      curHydroInfo: {
        prfect_elctc_posbl_alge: Math.floor(site.luck(2) * 30),
        wait_vhcle_alge: Math.floor(site.luck(3) * 5),
      },
      ...hours(site, 0.2),
    }),
  ],
  [
    80,
    250,
    (site) => {
      const kind = pick(['손세차', '셀프세차장', '자동세차'] as const, site.luck(1));
      const sure = { 손세차: 'hw', 셀프세차장: 'sw', 자동세차: 'aw' }[kind];
      const facilities = site.some({ aw: 0.2, hw: 0.2, sw: 0.2, [sure]: 1 });
      return {
        categoryId: 3,
        name: `${site.called} ${kind}`,
        facilities,
        ...hours(site, kind === '셀프세차장' ? 0.7 : 0),
      };
    },
  ],
  [
    70,
    300,
    (site) => {
      const { no, name } = pick(serviceBrands, site.luck(1));
      return {
        categoryId: 1,
        brandId: no,
        name: `${name} 서비스센터 ${site.called}점`,
        facilities: null,
        ...hours(site),
      };
    },
  ],
  [
    100,
    180,
    (site) => {
      const grade = pick([1, 2, 2, 3, 3, 3, 3, 4], site.luck(1));
      const trade = ['', '종합정비', '자동차정비', '카센터', '모터스'][grade];
      const is_partner = site.luck(2) < 0.25 ? 1 : 0;
      return {
        categoryId: 4,
        name: `${site.called}${trade}`,
        facilities: null,
        inspection_type: grade,
        is_partner,
        ...hours(site),
      };
    },
  ],
  [
    60,
    300,
    (site) => ({
      categoryId: 5,
      name: `${site.called}타이어`,
      facilities: site.some({ it: 1, se: 0.5 }),
      ...hours(site),
    }),
  ],
];

/** All shops and charging stations of the map. */
export const shops: Shop[] = kinds
  .flatMap(([count, apart, details], kind) =>
    sites(count, 10 + kind, apart, ['wide', 'street', 'lane']).map((site) => ({ ...site.where, ...details(site) })),
  )
  .map((shop, index) => ({ ...shop, car_service_shop_id: 5001 + index }));
