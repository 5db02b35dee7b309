import { account } from './rest/account';
import { analytics } from './rest/analytics';
import { auth } from './rest/auth';
import { banner } from './rest/banner';
import { contents } from './rest/contents';
import { coupon } from './rest/coupon';
import { driver } from './rest/driver';
import { drivingRecords } from './rest/drivingRecords';
import { expenseRecords } from './rest/expenseRecords';
import { ineosGrenadier } from './rest/ineosGrenadier';
import { insuranceSponsoredEmergency } from './rest/insuranceSponsoredEmergency';
import { newCar } from './rest/newCar';
import { newCarConsultingReview } from './rest/newCarConsultingReview';
import { newCarSaleCar } from './rest/newCarSaleCar';
import { payment } from './rest/payment';
import { point } from './rest/point';
import { repairRecords } from './rest/repairRecords';
import { temp } from './rest/temp';
import { vehicle } from './rest/vehicle';
import { vehicleInspection } from './rest/vehicleInspection';

/** The code of an area runs only when the area is first used. */
const areas = {
  auth: () => auth,
  account: () => account,
  temp: () => temp,
  banner: () => banner,
  drivingRecords: () => drivingRecords,
  driver: () => driver,
  vehicle: () => vehicle,
  contents: () => contents,
  payment: () => payment,
  vehicleInspection: () => vehicleInspection,
  repairRecords: () => repairRecords,
  expenseRecords: () => expenseRecords,
  analytics: () => analytics,
  newCar: () => newCar,
  insuranceSponsoredEmergency: () => insuranceSponsoredEmergency,
  point: () => point,
  coupon: () => coupon,
  newCarConsultingReview: () => newCarConsultingReview,
  newCarSaleCar: () => newCarSaleCar,
  ineosGrenadier: () => ineosGrenadier,
};
type Areas = { readonly [Name in keyof typeof areas]: ReturnType<(typeof areas)[Name]> };

/** All calls to the back ends, by area. They do not catch errors: the caller knows what the user should see. */
export const kavrinApi = Object.defineProperties(
  {},
  Object.fromEntries(Object.entries(areas).map(([name, get]) => [name, { get, enumerable: true }])),
) as Areas;
