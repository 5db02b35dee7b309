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

/**
 * All calls to the back ends, by area. They do not catch errors: the caller knows what the user should see. The getters
 * let the code of an area run only when the area is first used.
 */
export const kavrinApi = {
  get auth() {
    return auth;
  },
  get account() {
    return account;
  },
  get temp() {
    return temp;
  },
  get banner() {
    return banner;
  },
  get drivingRecords() {
    return drivingRecords;
  },
  get driver() {
    return driver;
  },
  get vehicle() {
    return vehicle;
  },
  get contents() {
    return contents;
  },
  get payment() {
    return payment;
  },
  get vehicleInspection() {
    return vehicleInspection;
  },
  get repairRecords() {
    return repairRecords;
  },
  get expenseRecords() {
    return expenseRecords;
  },
  get analytics() {
    return analytics;
  },
  get newCar() {
    return newCar;
  },
  get insuranceSponsoredEmergency() {
    return insuranceSponsoredEmergency;
  },
  get point() {
    return point;
  },
  get coupon() {
    return coupon;
  },
  get newCarConsultingReview() {
    return newCarConsultingReview;
  },
  get newCarSaleCar() {
    return newCarSaleCar;
  },
  get ineosGrenadier() {
    return ineosGrenadier;
  },
};
