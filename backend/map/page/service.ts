import type { CarServiceShop, GasStation } from '@/api/rest/nearby.types';

export type Service = GasStation | CarServiceShop;
export const idOf = (place: Service) => ('gas_station_id' in place ? place.gas_station_id : place.car_service_shop_id);

/** Won a litre of petrol; some stations have none. */
export const petrolOf = (place: Service) =>
  'priceList' in place ? place.priceList.find(({ oilType }) => oilType === 'B027')?.price : undefined;

const written = (price?: number) => price?.toLocaleString('ko-KR') ?? '';

/** What people compare before they choose: the price, or how many chargers are free. */
export function figureOf(place: Service) {
  if ('priceList' in place) return written(petrolOf(place)) || `LPG ${written(place.priceList[0]?.price)}`;
  const { curChargerInfo: chargers, price } = place as CarServiceShop;
  if (!chargers) return written(price);
  return `${chargers.filter(({ stat }) => stat === '충전가능').length}/${chargers.length}`;
}
