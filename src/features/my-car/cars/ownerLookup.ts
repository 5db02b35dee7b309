import type { CarRegistParam } from '@/api/rest/driver.types';
import type { OwnerLookupCarData, VehicleBrand } from '@/api/rest/vehicle.types';
import { dayjs } from '@/core/date';
import { interfaceFuelTypeValue } from '@/core/fuel';
import { beginningOf } from './registeredDay';

/** A day of the registry as a timestamp. The registry writes days with or without hyphens, or leaves them out. */
function timestamp(day?: string | null) {
  if (!day) return undefined;
  const date = dayjs(day);
  return date.isValid() ? beginningOf(day).toISOString() : undefined;
}

/**
 * What the app sends to register a car that was found in the vehicle registry. What the registry leaves out, such as the
 * grade of some cars, goes out as for a car entered by hand.
 */
export const carDataToRegistParam = (
  cardata: OwnerLookupCarData,
  owner: string,
  vehicleNumber: string,
  brand?: Pick<VehicleBrand, 'logoImage' | 'cho'>,
): CarRegistParam => ({
  cho: cardata.cho || brand?.cho || '1',
  status: 'OWN',
  makerName: cardata.makername,
  makerId: Number(cardata.makerno) || 0,
  modelName: cardata.modelname,
  modelId: Number(cardata.modelno) || 0,
  gradeName: cardata.seriesname,
  gradeId: Number(cardata.seriesno) || 0,
  vehicleImagePath: cardata.modelimage,
  vehicleBrandLogoPath: brand?.logoImage ?? '',
  firstRegistedDate: timestamp(cardata.firstdate),
  modelYear: cardata.year ?? undefined,
  // The registry writes a unit after the number, as "14.1 km/ℓ".
  officialFuelEconomy: cardata.stdmileage?.split(' ')[0],
  displacement: cardata.displacement ?? undefined,
  carColor: cardata.color ?? undefined,
  fuelTank: cardata.fueltank ?? undefined,
  nickname: '',
  owner,
  vehicleIdentificationNumber: cardata.vin ?? undefined,
  vehicleNumber,
  price: cardata.newprice ?? undefined,
  fuelType: interfaceFuelTypeValue(cardata.fuel),
});
