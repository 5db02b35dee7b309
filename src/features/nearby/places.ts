import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';

export type NearbyPlace = GasStation | CarServiceShop;

export const isStation = (place: NearbyPlace): place is GasStation => 'gas_station_id' in place;
export const placeIdOf = (place: NearbyPlace) => (isStation(place) ? place.gas_station_id : place.car_service_shop_id);

/** Whether something from a link or from the map page is a place. */
export const isPlace = (item: unknown): item is NearbyPlace =>
  typeof item === 'object' && item !== null && ('gas_station_id' in item || 'car_service_shop_id' in item);

/** The distance in words: "350m" up to one kilometre, then "1.2km". Empty when the server has not told it. */
export const distanceText = (km?: number | null) => {
  if (km === undefined || km === null) return '';
  return km > 1 ? `${(Math.round(km * 10) / 10).toFixed(1)}km` : `${Math.round(km * 1000)}m`;
};

/** A place that the user has tapped, with its distance and marks from the list or the map. */
export type ChosenPlace = { place: NearbyPlace; distance: string; isPartner: boolean; isLocation: boolean };

/** `isLocation`: whether the place is the nearest of its list. */
export const asChosen = (place: NearbyPlace, isLocation = false): ChosenPlace => ({
  place,
  distance: distanceText(place.distance),
  isPartner: place.is_partner === 1,
  isLocation,
});
