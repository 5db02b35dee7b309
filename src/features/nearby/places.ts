import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';
import type { Place as Position } from '@/platform/position.types';

/** A place from the server. Its distance is left out where it would not be the distance to the user. */
export type NearbyPlace = GasStation | CarServiceShop;

export const isGasStation = (place: NearbyPlace): place is GasStation => 'gas_station_id' in place;
export const placeIdOf = (place: NearbyPlace) =>
  isGasStation(place) ? place.gas_station_id : place.car_service_shop_id;

/** Whether something from a link or from the map page is a place. */
export const isPlace = (item: unknown): item is NearbyPlace =>
  typeof item === 'object' && item !== null && ('gas_station_id' in item || 'car_service_shop_id' in item);

const KM_PER_DEGREE = 111.2;
/** Good enough for distances within the country. */
function kmBetween(a: Position, b: Position) {
  const latitude = ((a.latitude + b.latitude) / 2) * (Math.PI / 180);
  return KM_PER_DEGREE * Math.hypot(a.latitude - b.latitude, (a.longitude - b.longitude) * Math.cos(latitude));
}

/**
 * A stored place with its distance from the phone, or without one if the phone's position is not known. Its record has
 * the distance of the day on which it was stored.
 */
export const seenFrom = (phone: Position | undefined, { distance: _, ...place }: NearbyPlace): NearbyPlace =>
  phone ? { ...place, distance: kmBetween(phone, place) } : place;

/**
 * A stored place without the prices of its fuels, which are those of the day on which it was stored. An older record may
 * lack the list.
 */
export const withoutPrices = (place: NearbyPlace): NearbyPlace =>
  isGasStation(place)
    ? { ...place, priceList: (place.priceList ?? []).map(({ oilType }) => ({ oilType, price: null })) }
    : place;

/** "350m" up to one kilometre, then "1.2km"; empty if the distance is not known. */
export const distanceText = (km?: number | null) => {
  if (km === undefined || km === null) return '';
  return km > 1 ? `${(Math.round(km * 10) / 10).toFixed(1)}km` : `${Math.round(km * 1000)}m`;
};

/** A place that the user can tap or has tapped, with its distance and labels. `isLocation`: it is the nearest one. */
export type PlaceSelection = { place: NearbyPlace; distance: string; isPartner: boolean; isLocation: boolean };

/** `isFirst`: the place is the first one of a list that begins with the nearest. */
export const toSelection = (place: NearbyPlace, isFirst = false): PlaceSelection => ({
  place,
  distance: distanceText(place.distance),
  isPartner: place.is_partner === 1,
  // The nearest one to what, if the position is not known?
  isLocation: isFirst && typeof place.distance === 'number',
});
