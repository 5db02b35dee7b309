import type { CarServiceShop, GasStation, NearbyServiceListParams } from '@/api/rest/nearby.types';
import { koreanTime } from '../day';
import { metresBetween, placeOf, pointOf } from '../map/ground';
import { now, type World } from '../world';
import { changeOneCharger, chargersOf } from './chargers';
import { type Shop, shops } from './shops';
import { gasStations } from './stations';

/** The parameters of a request, which are all texts. */
type ListParams = { [Name in keyof NearbyServiceListParams]?: string };
type ListRequest = { world: World; accountId: number; params: ListParams };

/** Whether a place has one of the wanted codes. Without wanted codes every place fits. */
const hasAny = (wantedCodes: string | undefined, codes: string | number | null | undefined) =>
  !wantedCodes || wantedCodes.split(',').some((code) => `${codes ?? ''}`.split(/, ?/).includes(code));

const isLiked = ({ world, accountId }: ListRequest, id: number) =>
  world.nearby.likes.some((like) => like.accountId === accountId && like.placeId === id);

type LocatedPlace = Pick<GasStation, 'name' | 'address' | 'latitude' | 'longitude'>;

/** The places around a position, or all places with a name. The nearest comes first. */
function searchNearby<Row extends LocatedPlace>(
  rows: readonly Row[],
  { latitude, longitude, distance = '5', ...params }: ListParams,
) {
  const hasPosition = Number(latitude) && Number(longitude);
  const centre = hasPosition ? { latitude: Number(latitude), longitude: Number(longitude) } : placeOf([0, 0]);
  const name = params.searchMode === 'name' ? (params.name ?? '').replaceAll(' ', '').toLowerCase() : undefined;
  const isMatch = (row: Row & { distance: number }) =>
    name === undefined
      ? row.distance <= Number(distance)
      : `${row.name}${row.address}`.replaceAll(' ', '').toLowerCase().includes(name);
  return rows
    .map((row) => ({ ...row, distance: Math.round(metresBetween(pointOf(centre), pointOf(row))) / 1000 }))
    .filter(isMatch)
    .sort((a, b) => a.distance - b.distance);
}

/** `opTimeType` is a facility here: "24", open around the clock. */
export function stationList(request: ListRequest): GasStation[] {
  const { brand, facility, opTimeType } = request.params;
  return searchNearby(gasStations, request.params)
    .filter((station) => hasAny(brand, station.brand) && hasAny(facility, station.facilities))
    .filter(({ facilities }) => hasAny(opTimeType, facilities))
    .map((station) => ({ ...station, is_my_like: Number(isLiked(request, station.gas_station_id)) }));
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

/** Two brands share this service centre, so it is listed twice. */
const SHARED_CENTRE_ID = 5616;
const listedShops = shops.flatMap((shop) => (shop.car_service_shop_id === SHARED_CENTRE_ID ? [shop, shop] : shop));

/** `opTimeType`: "2" asks for the places that can be used now. */
export function shopList(request: ListRequest): CarServiceShop[] {
  const { world, params } = request;
  const { carServiceShopId, carServiceShopCategoryId, fuelType, brand, opTimeType, chargeType, facility } = params;
  const matchingShops = listedShops.filter(
    (shop) =>
      (!carServiceShopId || shop.car_service_shop_id === Number(carServiceShopId)) &&
      (!carServiceShopCategoryId || shop.categoryId === Number(carServiceShopCategoryId)) &&
      (!fuelType || shop.fuelType === fuelType) &&
      hasAny(brand, shop.brandId) &&
      hasAny(chargeType, shop.chargeType) &&
      hasAny(facility, facilitiesOf(shop)) &&
      (opTimeType !== '2' || isUsable(world, shop)),
  );
  // The app asks for a single shop when the user opens its page: a car has come or left since the last time.
  if (carServiceShopId) for (const shop of matchingShops) changeOneCharger(world, shop);
  return searchNearby(matchingShops, { ...params, ...(carServiceShopId && { distance: '9999' }) }).map(
    ({ categoryId, brandId, fuelType, ...shop }) => ({
      ...shop,
      isMyLike: isLiked(request, shop.car_service_shop_id) ? '1' : '0',
      ...(fuelType === 'elc' && { curChargerInfo: chargersOf(world, { ...shop, categoryId }) }),
    }),
  );
}

export const hasStation = (id: number) => gasStations.some(({ gas_station_id }) => gas_station_id === id);
export const categoryOf = (id: number) =>
  shops.find(({ car_service_shop_id }) => car_service_shop_id === id)?.categoryId;
