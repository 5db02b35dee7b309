import { useWrite } from '@/api/useWrite';
import * as writes from './carWrites';

type Writing = { write: unknown; isWriting: boolean };

/** Each by its name, and whether one of them is under way. */
const named = <All extends Record<string, Writing>>(all: All) => ({
  ...(Object.fromEntries(Object.entries(all).map(([name, { write }]) => [name, write])) as {
    [Name in keyof All]: All[Name]['write'];
  }),
  isWriting: Object.values(all).some(({ isWriting }) => isWriting),
});

/** The writes on cars and their insurance, as `useWrite` runs them. */
export const useCarWrites = () =>
  named({
    registMyCarInfo: useWrite(writes.registration),
    updateMyCarInfo: useWrite(writes.carUpdate),
    removeMyCar: useWrite(writes.carRemoval),
    updateMyCarInsurance: useWrite(writes.insuranceUpdate),
    updateMyCarSponsoredInsurance: useWrite(writes.sponsoredInsuranceUpdate),
    updateReNewInsurance: useWrite(writes.renewalUpdate),
    removeReNewInsurance: useWrite(writes.renewalRemoval),
    requestInsuranceConsult: useWrite(writes.consultRequest),
  });
