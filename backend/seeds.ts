import { seedAccounts } from './account/seed';
import { seedCarManage } from './car-manage/seed';
import { seedChauffeur } from './chauffeur/seed';
import { seedDamageEstimate } from './damage-estimate/seed';
import { seedExpenditure } from './expenditure/seed';
import { seedInsurance } from './insurance/seed';
import { seedMenu } from './menu/seed';
import { seedMyCar } from './my-car/seed';
import { seedNearby } from './nearby/seed';
import { seedNewCarCatalogue } from './new-car-catalogue/seed';
import { seedNewCarHistory } from './new-car-history/seed';
import { seedNewCarRequest } from './new-car-request/seed';
import { seedPayment } from './payment/seed';

/** These functions create the data of a new world: `world.myCar` is the result of `seedMyCar`. */
export const seeds = {
  account: seedAccounts,
  myCar: seedMyCar,
  carManage: seedCarManage,
  expenditure: seedExpenditure,
  menu: seedMenu,
  chauffeur: seedChauffeur,
  payment: seedPayment,
  insurance: seedInsurance,
  nearby: seedNearby,
  newCarCatalogue: seedNewCarCatalogue,
  newCarRequest: seedNewCarRequest,
  newCarHistory: seedNewCarHistory,
  damageEstimate: seedDamageEstimate,
};
