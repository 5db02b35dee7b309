import type { NearbyServiceCategory, NearbyServiceListParams } from '@/api/rest/nearby.types';
import type { Place } from '@/platform/position.types';
import { CAR_SERVICE_SHOP_CATEGORY_ID } from '../categories';
import type { Filters } from '../filters/filters';
import type { FilterType } from '../filters/filterTable';
import { isStation, type NearbyPlace } from '../places';

export type Asked = {
  category: NearbyServiceCategory;
  /** What has been typed. */
  name: string;
  /** Around which to look; until one is known the server takes its own. */
  position?: Place;
  filters: Filters;
};

/** What the server is asked for. Whatever has no value is not sent. */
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
    opTimeType: filters.opTimeType && '2',
    chargeType: codes('chargeType'),
    // Each category has one of them at most.
    facility: codes('chargeSpeed') ?? codes('carWashType') ?? codes('repairShopType'),
  };
}

/** What the phone leaves of the server's answer. */
export function shownPlaces(places: readonly NearbyPlace[], { name, filters }: Omit<Asked, 'position'>) {
  return places.filter((place) => {
    if (filters.kavrinPartner && place.is_partner !== 1) return false;
    if (!isStation(place)) return true;
    return filters.allDay ? place.facilities?.includes('24') : place.name?.includes(name);
  });
}
