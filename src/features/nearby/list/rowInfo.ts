import type { CarServiceShop, NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { IconKey } from '@/design-system/assetRegistry';
import { NEARBY_SERVICE_ITEM } from '../categories';
import { plugsOf } from '../detail/chargers';
import { facilityNames } from '../facilities';
import { GAS_STATION_BRAND } from '../gasStationBrands';
import { isGasStation, type NearbyPlace } from '../places';

/** The icon of a fuel station's brand, or else of the category. An unknown brand has none. */
export const placeIcon = (category: NearbyServiceCategory, place: NearbyPlace): IconKey | undefined =>
  isGasStation(place) ? GAS_STATION_BRAND[place.brand]?.icon : NEARBY_SERVICE_ITEM[category].icon;

export type Count = { title: string; value: string };
/** A number with its title. The result is a list, so that it can be empty if the number is unknown. */
export const titledCount = (title: string, number?: number | null, unit = '대'): Count[] =>
  number === undefined || number === null ? [] : [{ title, value: `${number}${unit}` }];

/** The numbers of slow and fast chargers of a charging station. */
export const chargerCounts = ({ slow_cnt, rapid_cnt }: CarServiceShop) => [
  ...titledCount('완속', slow_cnt),
  ...titledCount('급속', rapid_cnt),
];

/** The services of a place, the plugs of a charging station or the grade of a repair shop. */
export function rowTags(category: NearbyServiceCategory, place: NearbyPlace): string[] {
  if (category === '전기차') return plugsOf(place as CarServiceShop).filter(Boolean);
  return facilityNames(category === '정비소' ? (place as CarServiceShop).inspection_type : place.facilities);
}
