import { carManagePeople } from './car-manage/people';
import { chauffeurPeople } from './chauffeur/people';
import { expenditurePeople } from './expenditure/people';
import { insurancePeople } from './insurance/people';
import { newCarCataloguePeople } from './new-car-catalogue/people';
import { newCarRequestPeople } from './new-car-request/people';
import { paymentPeople } from './payment/people';
import type { World } from './world';

/**
 * These functions add the features' own accounts to every world, for the feature's tests and developers. No other test
 * depends on them. The keys are the headings on the page `/__world/people`.
 */
export const featureAccounts: Record<string, (world: World) => void> = {
  '차 관리': carManagePeople,
  보험: insurancePeople,
  지출: expenditurePeople,
  '신차 고르기': newCarCataloguePeople,
  결제: paymentPeople,
  '신차 상담': newCarRequestPeople,
  대리호출: chauffeurPeople,
};
