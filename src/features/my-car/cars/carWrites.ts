import { kavrinApi } from '@/api/kavrinApi';
import { updateMarketingData } from '@/api/marketingPush';
import { forgetRemovedCar, mainCarOf, reloadMyCars, shownCar, showStoredCar } from '@/api/queries/myCars';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import type {
  CarRegistParam,
  InsuranceConsultBody,
  InsuranceUpdate,
  MyCar,
  ReNewInsuranceUpdate,
  SponsoredInsuranceFound,
  SponsoredInsuranceLookup,
} from '@/api/rest/driver.types';
import { carryOut, type LostAnswers, orGone, type Write } from '@/api/write';
import { stepsOfSession } from '@/core/session';
import { carParts, type MyCarUpdate } from './carParts';

const { driver } = kavrinApi;

/** The stored car, with the picture addresses that the list has. */
export type Stored = { data: MyCar };
const shown = async (reply: Promise<Stored>): Promise<Stored> => ({ data: shownCar((await reply).data) });

const changesCars = { refreshes: [keys.MY_CAR_LIST], follow: updateMarketingData } as const;
const changesRenewal = { refreshes: [keys.RENEW_INSURANCE_INFO], follow: updateMarketingData } as const;

/** By the plates. */
const unansweredRegistrations: LostAnswers = new Map();

/** Whether the answer to this person's last try with that plate was lost: the car may be listed for that reason. */
export const isRegistrationUnclear = (plateNumber: string) => unansweredRegistrations.get(plateNumber)?.() ?? false;

export const registration: Write<CarRegistParam, Stored> = {
  ...changesCars,
  send: (car) => shown(driver.registMyCar(car)),
  find: async ({ vehicleNumber }) => {
    const stored = (await reloadMyCars()).find((car) => vehicleNumber && car.vehicleNumber === vehicleNumber);
    return stored && { data: stored };
  },
  lost: unansweredRegistrations,
};

export const carUpdate: Write<MyCarUpdate, Stored> = {
  ...changesCars,
  send: async (update) => {
    const stored = await shown(driver.updateMyCar(update.vehicleId, await stepsOfSession()(carParts(update))));
    showStoredCar(stored.data);
    return stored;
  },
};

export const carRemoval: Write<number, unknown> = {
  send: async (vehicleId) => {
    await orGone(driver.removeMyCar(vehicleId));
    forgetRemovedCar(vehicleId);
  },
  /** The server flags no other car when the main one goes: the one that counts as the main car then is told to it. */
  follow: async () => {
    updateMarketingData();
    const next = mainCarOf(await stepsOfSession()(reloadMyCars()));
    if (next) await carryOut(carUpdate, { vehicleId: next.vehicleId, isMainCar: true });
  },
};

export const insuranceUpdate: Write<InsuranceUpdate & { vehicleId: number }, unknown> = {
  ...changesCars,
  send: ({ vehicleId, ...insurance }) => driver.updateMyCarInsurance(vehicleId, insurance),
};

type PolicySearch = SponsoredInsuranceLookup & { vehicleId: number; insuranceCompanyId: number };
export const sponsoredInsuranceUpdate: Write<PolicySearch, SponsoredInsuranceFound> = {
  ...changesCars,
  send: ({ vehicleId, insuranceCompanyId, ...lookup }) =>
    driver.updateSponsoredInsurance(lookup, vehicleId, insuranceCompanyId),
};

export const renewalUpdate: Write<ReNewInsuranceUpdate, unknown> = {
  ...changesRenewal,
  send: driver.updateReNewInsurance,
};
export const renewalRemoval: Write<number, unknown> = {
  ...changesRenewal,
  send: (vehicleId) => orGone(driver.removeReNewInsurance(vehicleId)),
};

export const consultRequest: Write<InsuranceConsultBody, unknown> = { send: driver.requestInsuranceConsult };
