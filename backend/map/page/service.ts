import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';

export type Service = GasStation | CarServiceShop;
export const idOf = (place: Service) => ('gas_station_id' in place ? place.gas_station_id : place.car_service_shop_id);

/** The price of petrol in won a litre. Some stations have no petrol. */
export const petrolOf = (place: Service) =>
  'priceList' in place ? place.priceList.find(({ oilType }) => oilType === 'B027')?.price : undefined;

const written = (price?: number) => price?.toLocaleString('ko-KR') ?? '';

/** The figure on a sign: the price, or the number of free chargers. */
export function figureOf(place: Service) {
  if ('priceList' in place) return written(petrolOf(place)) || `LPG ${written(place.priceList[0]?.price)}`;
  const { curChargerInfo: chargers, price } = place as CarServiceShop;
  if (!chargers) return written(price);
  return `${chargers.filter(({ stat }) => stat === '충전가능').length}/${chargers.length}`;
}
