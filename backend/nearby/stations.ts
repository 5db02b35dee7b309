import type { GasStation } from '@/api/rest/nearby.types';
import { sites } from './sites';

/** The brands: how many of twenty stations each has, and the difference to the usual price in won a litre. */
const brands: [code: string, brandName: string, share: number, surcharge: number][] = [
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
/** The brands of twenty stations. All stations repeat them in this order. */
const twentyBrands = brands.flatMap((brand) => Array.from({ length: brand[2] }, () => brand));

/** Prices in won a litre: petrol, premium petrol, diesel and LPG. */
const PRICES = { B027: 1672, B034: 1938, D047: 1534, K015: 1046 };

/**
 * All fuel stations of the map, without the likes of an account. `random(2)`, `random(3)` and `random(4)` are different
 * numbers from 0 to 1.
 */
export const gasStations = sites({ count: 120, seed: 1, minDistance: 250 }).map(
  ({ location, areaName, random, pickCodes }, index): Omit<GasStation, 'distance' | 'is_my_like'> => {
    const [brand, brandName, , surcharge] = twentyBrands[index % 20] as (typeof brands)[0];
    const difference = surcharge + Math.round((random(2) - 0.4) * 18) * 10;
    const isLpgStation = ['E1G', 'SKG'].includes(brand);
    const premium = random(3) < 0.4 ? (['B034'] as const) : [];
    const soldFuels: (keyof typeof PRICES)[] = isLpgStation ? ['K015'] : ['B027', ...premium, 'D047'];
    return {
      ...location,
      gas_station_id: 3001 + index,
      name: `${brandName} ${areaName}${isLpgStation ? '충전소' : '주유소'}`,
      brand,
      // The probability of each: "cw" is a car wash, "cvs" a shop, "se" small repairs, "24" open all day.
      facilities: pickCodes(
        isLpgStation ? { lpg: 1, cvs: 0.3, 24: 0.8 } : { self: 0.6, cw: 0.55, cvs: 0.3, se: 0.25, 24: 0.45 },
      ),
      is_partner: random(4) < 0.12 ? 1 : 0,
      priceList: soldFuels.map((oilType) => ({ oilType, price: PRICES[oilType] + difference })),
    };
  },
);
