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

/** The back ends' operations by area. None catches a failure: the caller knows what its user should see. */
export const kavrinApi = {
  auth,
  account,
  temp,
  banner,
  drivingRecords,
  driver,
  vehicle,
  contents,
  payment,
  vehicleInspection,
  repairRecords,
  expenseRecords,
  analytics,
  newCar,
  insuranceSponsoredEmergency,
  point,
  coupon,
  newCarConsultingReview,
  newCarSaleCar,
  ineosGrenadier,
};
