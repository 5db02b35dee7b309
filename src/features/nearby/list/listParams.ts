import type { NearbyServiceCategory, NearbyServiceListParams } from '@/api/rest/nearby.types';
import type { Place } from '@/platform/position.types';
import { CAR_SERVICE_SHOP_CATEGORY_ID } from '../categories';
import { isAllDay } from '../facilities';
import type { Filters } from '../filters/filters';
import type { FilterType } from '../filters/filterTable';
import { isStation, type NearbyPlace } from '../places';

export type Asked = {
  category: NearbyServiceCategory;
  /** The text in the search field. */
  name: string;
  /** The places around it are searched. Without a position the server uses one of its own. */
  position?: Place;
  filters: Filters;
};

/** The parameters of a request for places. Those without a value are not sent. */
export function listParams({ category, name, position, filters }: Asked): NearbyServiceListParams {
  const codes = (type: FilterType) => filters[type]?.map(({ value }) => value).join();
  const search = {
    page: 1,
    perPage: 9999,
    distance: 5,
    ...(name ? { searchMode: 'name' as const, name } : { searchMode: 'location' as const }),
  };
  if (category === '주유소') {
    return {
      ...search,
      ...position,
      brand: codes('brand'),
      facility: codes('facility'),
      opTimeType: filters.allDay && '24',
    };
  }
  return {
    ...search,
    carServiceShopCategoryId: CAR_SERVICE_SHOP_CATEGORY_ID[category].id,
    ...position,
    fuelType: ({ 전기차: 'elc', 수소차: 'hc' } as const)[category as string],
    brand: codes('serviceCenterBrand'),
    // "2" asks for places that can be used now.
    opTimeType: filters.opTimeType && '2',
    chargeType: codes('chargeType'),
    // A category has at most one of these filters.
    facility: codes('chargeSpeed') ?? codes('carWashType') ?? codes('repairShopType'),
  };
}

/** In degrees, about a hundred metres: two positions of a phone that lies still differ by less. */
const STILL = 0.001;

type Positioned = Pick<NearbyServiceListParams, 'latitude' | 'longitude'>;

/** Whether two positions are almost the same. An unknown position is close to none. */
export const isClose = (one: Positioned, other: Positioned) =>
  Math.abs(Number(one.latitude) - Number(other.latitude)) < STILL &&
  Math.abs(Number(one.longitude) - Number(other.longitude)) < STILL;

/** Whether two requests differ at most by a position that is almost the same. */
export function isAlmostSame(one: NearbyServiceListParams, other: NearbyServiceListParams) {
  const rest = (params: NearbyServiceListParams) => JSON.stringify({ ...params, latitude: 0, longitude: 0 });
  return isClose(one, other) && rest(one) === rest(other);
}

/** The places of the server's answer, after the filters that the phone applies itself. */
export function shownPlaces(places: readonly NearbyPlace[], { name, filters }: Omit<Asked, 'position'>) {
  return places.filter((place) => {
    // The server may send a place without a name: only that place is left out.
    if (typeof place.name !== 'string') return false;
    if (filters.kavrinPartner && place.is_partner !== 1) return false;
    if (!isStation(place)) return true;
    // With "24시영업" the server alone looks for the name.
    return filters.allDay ? isAllDay(place) : place.name.includes(name);
  });
}
