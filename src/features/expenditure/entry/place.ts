import type { MyCar } from '@/api/rest/driver.types';
import { CAR_SERVICE_SHOP_ID_PREFIX } from '../categories';
import type { ExpenditureLogForm } from '../routes';

/** The place search's result: a fuel station or a service shop. */
export type Place = { name: string; gas_station_id?: number | string; car_service_shop_id?: number | string };

const FUEL_STATIONS: Record<string, string> = {
  GASOLINE: '주유소',
  DIESEL: '주유소',
  LPG: '주유소',
  ELECTRICITY: '전기차',
};

/**
 * The category that the place search opens with, for the entries that have a place: fuel, repair and washing.
 * `undefined` for fuel if the car's fuel is not known.
 */
export function searchCategoryOf(type: ExpenditureLogForm['expenditureType'], { fuelType }: MyCar) {
  if (type === 'REPAIR') return '정비소';
  return type === 'WASHING' ? '세차장' : FUEL_STATIONS[fuelType ?? ''];
}

/**
 * The entry's fields for a place. Charging stations are service shops. With a fuel station where the car was washed or
 * repaired, an entry has only its name: the id of one fits fuel entries only.
 */
export function placeFields(type: ExpenditureLogForm['expenditureType'], place: Place): ExpenditureLogForm {
  const { name: shopName, gas_station_id: station, car_service_shop_id: shop } = place;
  const { REFUEL: stationPrefix, REPAIR: shopPrefix } = CAR_SERVICE_SHOP_ID_PREFIX;
  if (type === 'REFUEL' && station) return { carServiceShopId: stationPrefix + station, shopName };
  return { carServiceShopId: shop ? shopPrefix + shop : undefined, shopName };
}
