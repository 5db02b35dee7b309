import { kavrinApi } from '@/api/kavrinApi';
import { updateMarketingData } from '@/api/marketingPush';
import { forgetRemovedCar, mainCarOf, reloadMyCars, shownCar, showStoredCar } from '@/api/queries/myCars';
import type {
  CarRegistParam,
  InsuranceConsultBody,
  InsuranceUpdate,
  MyCar,
  ReNewInsuranceUpdate,
  SponsoredInsuranceFound,
  SponsoredInsuranceLookup,
} from '@/api/rest/driver.types';
import { carryOut, deletion, isUnclear, stands, type Write } from '@/api/write';
import { stepsOfSession } from '@/core/session';
import { carParts, type MyCarUpdate } from './carParts';

const { driver } = kavrinApi;

/** The stored car, with the picture addresses that the list has. */
export type Stored = { data: MyCar };
const shown = async (reply: Promise<Stored>): Promise<Stored> => ({ data: shownCar((await reply).data) });

const listed = async (isIt: (car: MyCar) => boolean): Promise<Stored | undefined> => {
  const data = (await reloadMyCars()).find(isIt);
  return data && { data };
};

const changesCars = { changes: ['car'], follow: updateMarketingData } as const;
const changesPolicy = { changes: ['policy'], follow: updateMarketingData } as const;
const changesRenewal = { changes: ['renewal'], follow: updateMarketingData } as const;

export const registration: Write<CarRegistParam, Stored> = {
  ...changesCars,
  record: ({ vehicleNumber }) => ['registration', vehicleNumber],
  send: (car) => shown(driver.registMyCar(car)),
  find: ({ vehicleNumber }) => listed((car) => !!vehicleNumber && car.vehicleNumber === vehicleNumber),
};

/** Whether the answer to the last try with that plate was lost: the car may be listed for that reason. */
export const isRegistrationUnclear = (vehicleNumber: string) =>
  isUnclear<Pick<CarRegistParam, 'vehicleNumber'>>(registration, { vehicleNumber });

export const carUpdate: Write<MyCarUpdate, Stored> = {
  ...changesCars,
  send: async (update) => {
    const { vehicleId } = update;
    const told = await driver.updateMyCar(vehicleId, await stepsOfSession()(carParts(update)));
    const stored = told ? { data: shownCar(told.data) } : await listed((car) => car.vehicleId === vehicleId);
    if (!stored) throw new Error('The car has gone meanwhile');
    showStoredCar(stored.data);
    return stored;
  },
};

export const carRemoval: Write<number, unknown> = {
  record: (vehicleId) => ['car removal', vehicleId],
  ...deletion(driver.removeMyCar, async (vehicleId) =>
    (await reloadMyCars()).some((car) => car.vehicleId === vehicleId),
  ),
  /** The server flags no other car when the main one goes: the one that counts as the main car then is told to it. */
  follow: async (_, vehicleId) => {
    forgetRemovedCar(vehicleId);
    updateMarketingData();
    const next = mainCarOf(await stepsOfSession()(reloadMyCars()));
    if (next) await carryOut(carUpdate, { vehicleId: next.vehicleId, isMainCar: true });
  },
};

export const insuranceUpdate: Write<InsuranceUpdate & { vehicleId: number }, unknown> = {
  ...changesPolicy,
  send: ({ vehicleId, ...insurance }) => driver.updateMyCarInsurance(vehicleId, insurance),
};

type PolicySearch = SponsoredInsuranceLookup & { vehicleId: number; insuranceCompanyId: number };
export const sponsoredInsuranceUpdate: Write<PolicySearch, SponsoredInsuranceFound> = {
  ...changesPolicy,
  send: ({ vehicleId, insuranceCompanyId, ...lookup }) =>
    driver.updateSponsoredInsurance(lookup, vehicleId, insuranceCompanyId),
};

export const renewalUpdate: Write<ReNewInsuranceUpdate, unknown> = {
  ...changesRenewal,
  send: driver.updateReNewInsurance,
};
export const renewalRemoval: Write<number, unknown> = {
  ...changesRenewal,
  ...deletion(driver.removeReNewInsurance, (vehicleId) => stands(driver.getReNewInsurance(vehicleId))),
};

export const consultRequest: Write<InsuranceConsultBody, unknown> = { send: driver.requestInsuranceConsult };
