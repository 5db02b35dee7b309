import type { CarRegistParam } from '@/api/rest/driver.types';
import type { OwnerLookupCarData } from '@/api/rest/vehicle.types';
import { dayjs } from '@/core/date';
import { interfaceFuelTypeValue } from '@/core/fuel';

/** The registry writes days with and without hyphens, and sometimes none. */
function timestamp(day: string | undefined) {
  const date = dayjs(day || Number.NaN);
  return date.isValid() ? date.toISOString() : undefined;
}

/** A car as the registry describes it, in the form in which it is registered. */
export const carDataToRegistParam = (
  cardata: OwnerLookupCarData,
  owner: string,
  vehicleNumber: string,
  vehicleBrandLogoPath: string,
): CarRegistParam => ({
  cho: cardata.cho,
  status: 'OWN',
  makerName: cardata.makername,
  makerId: Number(cardata.makerno),
  modelName: cardata.modelname,
  modelId: Number(cardata.modelno),
  gradeName: cardata.seriesname,
  gradeId: Number(cardata.seriesno),
  vehicleImagePath: cardata.modelimage,
  vehicleBrandLogoPath,
  firstRegistedDate: timestamp(cardata.firstdate),
  modelYear: cardata.year,
  officialFuelEconomy: cardata.stdmileage?.split(' ')[0],
  displacement: cardata.displacement,
  carColor: cardata.color,
  fuelTank: cardata.fueltank,
  nickname: '',
  owner,
  vehicleIdentificationNumber: cardata.vin,
  vehicleNumber,
  price: cardata.newprice,
  fuelType: interfaceFuelTypeValue(cardata.fuel),
});
