import type { UserProfile } from '@/api/rest/account.types';
import type { MyCar } from '@/api/rest/driver.types';
import { createAccount } from './account/seed';
import { idsOf } from './my-car/catalogue';
import { DEFAULT_PICTURE, type StoredCar } from './my-car/seed';
import type { World } from './world';
import { idFor, mailOf } from './worlds';

/**
 * Adds an account for a feature's tests. Its mail address begins with `name`, its password is `name` with "1234", and
 * `description` tells developers what is special about it.
 */
export function addPerson(
  { account }: World,
  name: string,
  description: string,
  profile: Partial<UserProfile> & { accountNm: string },
) {
  const person = createAccount(idFor(name), description, `${name}1234`, { mail: mailOf(name), ...profile });
  if (account.people.some(({ id }) => id === person.id))
    throw new Error(`There is already an account "${name}": take another name`);
  account.people.push(person);
  return person;
}

/** Adds a car to the account. Fields that are not passed get ordinary values. The first car is the main car. */
export function addCar(
  { myCar }: World,
  accountId: number,
  { vehicleNumber, ...fields }: Partial<MyCar> & { vehicleNumber: string },
) {
  const names = { makerName: '현대', modelName: '아반떼 (CN7)', gradeName: '1.6 가솔린 인스퍼레이션' };
  const car: StoredCar = {
    accountId,
    vehicleId: idFor(vehicleNumber),
    vehicleNumber,
    isMainCar: !myCar.cars.some((car) => car.accountId === accountId),
    status: 'MANUAL',
    nickname: '',
    owner: '',
    ...idsOf({ ...names, ...fields }),
    ...names,
    fuelType: 'GASOLINE',
    vehicleImagePath: '',
    previewImagePath: DEFAULT_PICTURE,
    insuranceCompanyId: null,
    insuranceJoinDate: null,
    vehicleConnected: null,
    ...fields,
  };
  if (myCar.cars.some(({ vehicleId }) => vehicleId === car.vehicleId)) throw new Error(`${vehicleNumber} is taken`);
  myCar.cars.push(car);
  return car;
}
