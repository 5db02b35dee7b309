import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';

export type NearbyPlace = GasStation | CarServiceShop;

export const isGasStation = (place: NearbyPlace): place is GasStation => 'gas_station_id' in place;
export const placeIdOf = (place: NearbyPlace) =>
  isGasStation(place) ? place.gas_station_id : place.car_service_shop_id;

/** Whether something from a link or from the map page is a place. */
export const isPlace = (item: unknown): item is NearbyPlace =>
  typeof item === 'object' && item !== null && ('gas_station_id' in item || 'car_service_shop_id' in item);

/** "350m" up to one kilometre, then "1.2km"; empty if the server has sent no distance. */
export const distanceText = (km?: number | null) => {
  if (km === undefined || km === null) return '';
  return km > 1 ? `${(Math.round(km * 10) / 10).toFixed(1)}km` : `${Math.round(km * 1000)}m`;
};

/** A place that the user can tap or has tapped, with its distance and labels. `isLocation`: it is the nearest one. */
export type PlaceSelection = { place: NearbyPlace; distance: string; isPartner: boolean; isLocation: boolean };

export const toSelection = (place: NearbyPlace, isLocation = false): PlaceSelection => ({
  place,
  distance: distanceText(place.distance),
  isPartner: place.is_partner === 1,
  isLocation,
});
