import type { CarServiceShop } from '@/api/rest/nearby.types';
import type { NearbyPlace } from '@/features/nearby/places';

export type { NearbyPlace };
export const idOf = (place: NearbyPlace) =>
  'gas_station_id' in place ? place.gas_station_id : place.car_service_shop_id;

/** The price of petrol in won a litre. Some stations have no petrol. */
export const petrolOf = (place: NearbyPlace) =>
  'priceList' in place ? place.priceList.find(({ oilType }) => oilType === 'B027')?.price : undefined;

const priceText = (price?: number | null) => price?.toLocaleString('ko-KR') ?? '';

/** The text on a place's marker: the price, or the number of free chargers, "1/2". */
export function markerText(place: NearbyPlace) {
  if ('priceList' in place) {
    const firstPrice = priceText(place.priceList[0]?.price);
    return priceText(petrolOf(place)) || (firstPrice && `LPG ${firstPrice}`);
  }
  const { curChargerInfo: chargers, price } = place as CarServiceShop;
  if (!chargers) return priceText(price);
  return `${chargers.filter(({ stat }) => stat === '충전가능').length}/${chargers.length}`;
}
