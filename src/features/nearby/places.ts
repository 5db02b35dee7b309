import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';

export type NearbyPlace = GasStation | CarServiceShop;

export const isStation = (place: NearbyPlace): place is GasStation => 'gas_station_id' in place;
export const placeIdOf = (place: NearbyPlace) => (isStation(place) ? place.gas_station_id : place.car_service_shop_id);

/** Links and the map page may bring anything in place of a record. */
export const isPlace = (item: unknown): item is NearbyPlace =>
  typeof item === 'object' &&
  item !== null &&
  ('gas_station_id' in item || 'car_service_shop_id' in item) &&
  'distance' in item;

/** "350m" up to one kilometre, above that "1.2km". */
export const distanceText = (km: number) =>
  km > 1 ? `${(Math.round(km * 10) / 10).toFixed(1)}km` : `${Math.round(km * 1000)}m`;

/** A place that somebody has tapped, with what the list or the map says of it. */
export type ChosenPlace = { place: NearbyPlace; distance: string; isPartner: boolean; isLocation: boolean };

/** `isLocation`: nothing in its list is nearer. */
export const chosen = (place: NearbyPlace, isLocation = false): ChosenPlace => ({
  place,
  distance: distanceText(place.distance),
  isPartner: place.is_partner === 1,
  isLocation,
});
