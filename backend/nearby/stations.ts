import type { GasStation } from '@/api/rest/nearby.types';
import { sites } from './sites';

/** The brands: the name, the number among twenty stations, and how much dearer they are than others. */
const brands: [code: string, sign: string, share: number, dearer: number][] = [
  ['GSC', 'GS칼텍스', 4, 20],
  ['SKE', 'SK에너지', 4, 25],
  ['HDO', '현대오일뱅크', 3, 0],
  ['SOL', '에쓰오일', 3, 5],
  ['RTO', '알뜰', 1, -45],
  ['RTX', 'EX-OIL', 1, -50],
  ['NHO', 'NH-OIL', 1, -40],
  ['E1G', 'E1', 1, 0],
  ['SKG', 'SK가스', 1, 5],
  ['ETC', '한길', 1, -20],
];
const twenty = brands.flatMap((brand) => Array.from({ length: brand[2] }, () => brand));

/** Prices in won a litre: petrol, premium petrol, diesel and LPG. */
const PRICES = { B027: 1672, B034: 1938, D047: 1534, K015: 1046 };

/** All fuel stations of the map, without the likes of an account. */
export const gasStations = sites(120, 1, 250).map(
  ({ where, called, luck, some }, index): Omit<GasStation, 'distance' | 'is_my_like'> => {
    const [brand, sign, , dearer] = twenty[index % 20] as (typeof brands)[0];
    const difference = dearer + Math.round((luck(2) - 0.4) * 18) * 10;
    const isGas = ['E1G', 'SKG'].includes(brand);
    const premium = luck(3) < 0.4 ? (['B034'] as const) : [];
    const sold: (keyof typeof PRICES)[] = isGas ? ['K015'] : ['B027', ...premium, 'D047'];
    return {
      ...where,
      gas_station_id: 3001 + index,
      name: `${sign} ${called}${isGas ? '충전소' : '주유소'}`,
      brand,
      // "cw" is a car wash, "cvs" a shop, "se" small repairs, "24" open all day.
      facilities: some(isGas ? { lpg: 1, cvs: 0.3, 24: 0.8 } : { self: 0.6, cw: 0.55, cvs: 0.3, se: 0.25, 24: 0.45 }),
      is_partner: luck(4) < 0.12 ? 1 : 0,
      priceList: sold.map((oilType) => ({ oilType, price: PRICES[oilType] + difference })),
    };
  },
);
