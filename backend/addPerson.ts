import type { UserProfile } from '@/api/rest/account.types';
import type { MyCar } from '@/api/rest/driver.types';
import { createAccount } from './account/seed';
import { idsOf } from './my-car/catalogue';
import { DEFAULT_PICTURE, type StoredCar } from './my-car/seed';
import type { World } from './world';
import { idFor, mailOf } from './worlds';

/** Adds an account for a feature's tests, which signs in as `name`; `description` says what is special about it. */
export function addPerson(
  { account }: World,
  name: string,
  description: string,
  profile: Partial<UserProfile> & { accountNm: string },
) {
  const person = createAccount(idFor(name), description, `${name}1234`, { mail: mailOf(name), ...profile });
  if (account.people.some(({ id }) => id === person.id))
    throw new Error(`"${name}" has come already: take another name`);
  account.people.push(person);
  return person;
}

/** Adds a car to the account, an ordinary one by default; the first is the main car. */
export function addCar(
  { myCar }: World,
  accountId: number,
  { vehicleNumber, ...given }: Partial<MyCar> & { vehicleNumber: string },
) {
  const names = { makerName: '현대', modelName: '아반떼 (CN7)', gradeName: '1.6 가솔린 인스퍼레이션' };
  const car: StoredCar = {
    accountId,
    vehicleId: idFor(vehicleNumber),
    vehicleNumber,
    isMainCar: !myCar.cars.some((one) => one.accountId === accountId),
    status: 'MANUAL',
    nickname: '',
    owner: '',
    ...idsOf({ ...names, ...given }),
    ...names,
    fuelType: 'GASOLINE',
    vehicleImagePath: '',
    previewImagePath: DEFAULT_PICTURE,
    insuranceCompanyId: null,
    insuranceJoinDate: null,
    vehicleConnected: null,
    ...given,
  };
  if (myCar.cars.some(({ vehicleId }) => vehicleId === car.vehicleId)) throw new Error(`${vehicleNumber} is taken`);
  myCar.cars.push(car);
  return car;
}
