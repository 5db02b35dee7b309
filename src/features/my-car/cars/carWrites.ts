import { correctable } from '@/api/correctable';
import { kavrinApi } from '@/api/kavrinApi';
import { updateMarketingData } from '@/api/marketingPush';
import { forgetRemovedCar, loadMyCars, reloadMyCars, showNewCar, shownCar, showStoredCar } from '@/api/queries/myCars';
import { loadProfile } from '@/api/queries/profile';
import { retryUntilAnswered } from '@/api/recovery';
import type {
  CarRegistParam,
  InsuranceConsultBody,
  InsuranceUpdate,
  MyCar,
  ReNewInsuranceUpdate,
  SponsoredInsuranceFound,
} from '@/api/rest/driver.types';
import { carryOut, deletion, isOutcomeUnknown, needed, type Write } from '@/api/write';
import { dayjs } from '@/core/date';
import { stepsOfSession, thisSession } from '@/core/session';
import { carParts, type MyCarUpdate } from './carParts';
import { renewalQuery } from './renewalQuery';

const { driver } = kavrinApi;

/** The reply of a write on a car: the car as the server stores it, with complete picture addresses. */
export type Stored = { data: MyCar };

/** Looks for a car in the server's list, as the reply of a write whose own answer is missing. */
const listed = async (isIt: (car: MyCar) => boolean): Promise<Stored | undefined> => {
  const data = (await reloadMyCars()).find(isIt);
  return data && { data };
};

const changesCars = { changes: ['car'], follow: updateMarketingData } as const;
const changesRenewal = { changes: ['renewal'], movesRows: true, follow: updateMarketingData } as const;

const newCar = {
  ...changesCars,
  record: ({ vehicleNumber }: Pick<CarRegistParam, 'vehicleNumber'>) => ['registration', vehicleNumber],
};
async function register(car: CarRegistParam): Promise<Stored> {
  const reply = await stepsOfSession()(driver.registMyCar(car));
  const data = shownCar(reply.data);
  showNewCar(data);
  return { data };
}

/** Registers a car that was found in the registry. */
export const registration: Write<CarRegistParam, Stored> = {
  ...newCar,
  send: register,
  // The plate alone may be that of a car which was entered by hand before.
  find: ({ vehicleNumber, owner }) => listed((car) => car.vehicleNumber === vehicleNumber && car.owner === owner),
};

/** Whether the answer to the last registration of this plate was lost: the car may be registered already. */
export const isRegistrationUnclear = (vehicleNumber: string) =>
  isOutcomeUnknown<Pick<CarRegistParam, 'vehicleNumber'>>(registration, { vehicleNumber });

async function sendUpdate(update: MyCarUpdate): Promise<Stored> {
  const { vehicleId } = update;
  const reply = await driver.updateMyCar(vehicleId, await stepsOfSession()(carParts(update)));
  const stored = reply ? { data: shownCar(reply.data) } : await listed((car) => car.vehicleId === vehicleId);
  if (!stored) throw new Error('The car has gone meanwhile');
  showStoredCar(stored.data);
  return stored;
}

export const carUpdate: Write<MyCarUpdate, Stored> = {
  ...changesCars,
  record: ({ vehicleId }) => ['car', vehicleId],
  repeats: true,
  send: sendUpdate,
};

/** Registers a car that the user describes by hand. Each form has its own write, which remembers its lost tries. */
export const manualRegistration = (): Write<CarRegistParam, Stored> => ({
  ...newCar,
  ...correctable<CarRegistParam, Stored>({
    add: register,
    listMatching: async ({ status, vehicleNumber }, isFirst) => {
      const cars = await (isFirst ? loadMyCars() : reloadMyCars());
      const same = cars.filter((car) => car.status === status && car.vehicleNumber === vehicleNumber);
      return same.map((data) => ({ id: data.vehicleId, reply: { data } }));
    },
    change: ({ id }, car) => sendUpdate({ ...car, firstRegistedDate: undefined, vehicleId: Number(id) }),
  }),
});

/** Makes a car the main one, by its id. */
export const mainCarChoice: Write<number, Stored> = {
  ...changesCars,
  choices: 'last',
  send: (vehicleId) => sendUpdate({ vehicleId, isMainCar: true }),
  find: (vehicleId) => listed((car) => car.vehicleId === vehicleId && car.isMainCar),
};

export const carRemoval: Write<number, unknown> = {
  changes: ['car'],
  record: (vehicleId) => ['car removal', vehicleId],
  ...deletion(driver.removeMyCar, async (vehicleId) =>
    (await reloadMyCars()).some((car) => car.vehicleId === vehicleId),
  ),
  follow: (_, vehicleId) => {
    forgetRemovedCar(vehicleId);
    updateMarketingData();
  },
};

/** The cars whose renewal the user has given up for a new policy, until another one is registered. */
const givenUp = new Set<number>();

export const renewalUpdate: Write<ReNewInsuranceUpdate, unknown> = {
  ...changesRenewal,
  record: ({ vehicleId }) => ['renewal', vehicleId],
  repeats: true,
  send: (renewal) => {
    givenUp.delete(renewal.vehicleId);
    return driver.updateReNewInsurance(renewal);
  },
};
export const renewalRemoval: Write<number, unknown> = {
  ...changesRenewal,
  record: (vehicleId) => ['renewal', vehicleId],
  ...deletion(driver.removeReNewInsurance, async (vehicleId) => (await renewalQuery(vehicleId).queryFn()) !== null),
};

type NewPolicy = {
  vehicleId: number;
  insuranceCompanyId: number;
  /** The car's renewal begins while this policy still runs: it is removed, as the user has agreed. */
  removesRenewal: boolean;
};
function followPolicy({ vehicleId, removesRenewal }: NewPolicy) {
  updateMarketingData();
  if (!removesRenewal) return;
  const isSameSession = thisSession();
  givenUp.add(vehicleId);
  void retryUntilAnswered(
    () => carryOut(renewalRemoval, vehicleId),
    () => isSameSession() && givenUp.has(vehicleId),
  );
}

export const insuranceUpdate: Write<NewPolicy & InsuranceUpdate, unknown> = {
  changes: ['policy'],
  record: ({ vehicleId }) => ['policy', vehicleId],
  send: async ({ vehicleId, insuranceCompanyId, insuranceJoinDate }) => {
    const reply = await driver.updateMyCarInsurance(vehicleId, { insuranceCompanyId, insuranceJoinDate });
    showStoredCar({ vehicleId, insuranceCompanyId, insuranceJoinDate });
    return reply;
  },
  find: (policy) =>
    listed(
      (car) =>
        car.vehicleId === policy.vehicleId &&
        car.insuranceCompanyId === policy.insuranceCompanyId &&
        // The server may write the day with dashes.
        dayjs(car.insuranceJoinDate ?? '').isSame(policy.insuranceJoinDate, 'day'),
    ),
  follow: (_, policy) => followPolicy(policy),
};

type PolicySearch = NewPolicy & {
  plateNumber: string;
  /** What follows the birth date in the user's resident number. */
  digit: string;
};
/** Has the insurer find the user's policy, which the server then stores for the car. */
export const sponsoredInsuranceUpdate: Write<PolicySearch, SponsoredInsuranceFound> = {
  changes: ['policy'],
  record: ({ vehicleId }) => ['policy', vehicleId],
  repeats: true,
  send: async ({ vehicleId, insuranceCompanyId, plateNumber, digit }) => {
    const { birthday, accountNm } = await needed(loadProfile());
    const lookup = {
      id_no: dayjs(birthday).format('YYMMDD') + digit,
      car_no: plateNumber,
      insurance_subscriber: accountNm,
    };
    const found = await driver.updateSponsoredInsurance(lookup, vehicleId, insuranceCompanyId);
    const insuranceJoinDate = found.insurance_start_dt?.trim();
    if (insuranceJoinDate) showStoredCar({ vehicleId, insuranceCompanyId, insuranceJoinDate });
    return found;
  },
  follow: ({ insurance_start_dt }, policy) => {
    if (insurance_start_dt?.trim()) followPolicy(policy);
  },
};

export const consultRequest: Write<InsuranceConsultBody, unknown> = {
  repeats: true,
  send: driver.requestInsuranceConsult,
};
