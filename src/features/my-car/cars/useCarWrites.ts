import { useWrite } from '@/api/useWrite';
import * as writes from './carWrites';

/** The writes on cars and their insurance, as `useWrite` runs them. Components that only read call `useMyCar`. */
export const useCarWrites = () => ({
  registMyCarInfo: useWrite(writes.registration).write,
  updateMyCarInfo: useWrite(writes.carUpdate).write,
  chooseMainCar: useWrite(writes.mainCarChoice).write,
  removeMyCar: useWrite(writes.carRemoval).write,
  updateMyCarInsurance: useWrite(writes.insuranceUpdate).write,
  updateMyCarSponsoredInsurance: useWrite(writes.sponsoredInsuranceUpdate).write,
  updateReNewInsurance: useWrite(writes.renewalUpdate).write,
  removeReNewInsurance: useWrite(writes.renewalRemoval).write,
  requestInsuranceConsult: useWrite(writes.consultRequest).write,
});
