import type { CarServiceShop, GasStation, NearbyServiceListParams } from '@/api/rest/nearby.types';
import { koreanTime } from '../day';
import { metresBetween, placeOf, pointOf } from '../map/ground';
import { now, type World } from '../world';
import { chargersOf, lookAgain } from './chargers';
import { type Shop, shops } from './shops';
import { gasStations } from './stations';

/** The parameters of a request. */
type Sent = { [Name in keyof NearbyServiceListParams]?: string };
type Asked = { world: World; accountId: number; sent: Sent };

/** Whether a place has one of the wanted codes. */
const hasAny = (wanted: string | undefined, codes: string | number | null | undefined) =>
  !wanted || wanted.split(',').some((code) => `${codes ?? ''}`.split(',').includes(code));

const isLiked = ({ world, accountId }: Asked, id: number) =>
  world.nearby.likes.some((like) => like.accountId === accountId && like.placeId === id);

type Located = Pick<GasStation, 'name' | 'address' | 'latitude' | 'longitude'>;

/** The places around a position, or all places with a name. The nearest comes first. */
function near<Row extends Located>(rows: readonly Row[], { latitude, longitude, distance = '5', ...sent }: Sent) {
  const isSomewhere = Number(latitude) && Number(longitude);
  const from = isSomewhere ? { latitude: Number(latitude), longitude: Number(longitude) } : placeOf([0, 0]);
  const name = sent.searchMode === 'name' ? (sent.name ?? '').replaceAll(' ', '').toLowerCase() : undefined;
  const fits = (row: Row & { distance: number }) =>
    name === undefined
      ? row.distance <= Number(distance)
      : `${row.name}${row.address}`.replaceAll(' ', '').toLowerCase().includes(name);
  return rows
    .map((row) => ({ ...row, distance: Math.round(metresBetween(pointOf(from), pointOf(row))) / 1000 }))
    .filter(fits)
    .sort((one, other) => one.distance - other.distance);
}

export function stationList(context: Asked): GasStation[] {
  const { brand, facility, opTimeType } = context.sent;
  return near(gasStations, context.sent)
    .filter((station) => hasAny(brand, station.brand) && hasAny(facility, station.facilities))
    .filter(({ facilities }) => hasAny(opTimeType, facilities))
    .map((station) => ({ ...station, is_my_like: Number(isLiked(context, station.gas_station_id)) }));
}

/** Whether the place can be used now: a charger is free, or the shop is open. */
function isUsable(world: World, shop: Shop) {
  if (shop.fuelType === 'elc') return chargersOf(world, shop).some(({ stat }) => stat === '충전가능');
  const time = koreanTime(now(world)).slice(11);
  return shop.operating_time === '24' || ((shop.start_time ?? '') <= time && time < (shop.end_time ?? ''));
}

/** The codes for the second filter of the category: speeds, kinds of washing or grades. */
function facilitiesOf({ fuelType, rapid_cnt, slow_cnt, inspection_type, facilities }: Shop) {
  if (fuelType === 'elc') return [rapid_cnt && 'rapid', slow_cnt && 'slow'].join();
  return inspection_type ?? facilities;
}

/** `opTimeType`: "2" asks for the places that can be used now. */
export function shopList(context: Asked): CarServiceShop[] {
  const { world, sent } = context;
  const { carServiceShopId, carServiceShopCategoryId, fuelType, brand, opTimeType, chargeType, facility } = sent;
  const wanted = shops.filter(
    (shop) =>
      (!carServiceShopId || shop.car_service_shop_id === Number(carServiceShopId)) &&
      (!carServiceShopCategoryId || shop.categoryId === Number(carServiceShopCategoryId)) &&
      (!fuelType || shop.fuelType === fuelType) &&
      hasAny(brand, shop.brandId) &&
      hasAny(chargeType, shop.chargeType) &&
      hasAny(facility, facilitiesOf(shop)) &&
      (opTimeType !== '2' || isUsable(world, shop)),
  );
  if (carServiceShopId) for (const shop of wanted) lookAgain(world, shop);
  return near(wanted, { ...sent, ...(carServiceShopId && { distance: '9999' }) }).map(
    ({ categoryId, brandId, fuelType, ...shop }) => ({
      ...shop,
      isMyLike: isLiked(context, shop.car_service_shop_id) ? '1' : '0',
      ...(fuelType === 'elc' && { curChargerInfo: chargersOf(world, { ...shop, categoryId }) }),
    }),
  );
}

export const hasStation = (id: number) => gasStations.some(({ gas_station_id }) => gas_station_id === id);
export const categoryOf = (id: number) =>
  shops.find(({ car_service_shop_id }) => car_service_shop_id === id)?.categoryId;
