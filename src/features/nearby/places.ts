import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';

export type NearbyPlace = GasStation | CarServiceShop;

export const isStation = (place: NearbyPlace): place is GasStation => 'gas_station_id' in place;
export const placeIdOf = (place: NearbyPlace) => (isStation(place) ? place.gas_station_id : place.car_service_shop_id);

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
