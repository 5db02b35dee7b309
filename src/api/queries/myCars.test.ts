import { lag } from '../answers';
import { acceptWrite, queryClient } from '../queryClient';
import { driver } from '../rest/driver';
import type { MyCar } from '../rest/driver.types';
import { addedCar, changedCar, myCarsQuery } from './myCars';

afterEach(() => queryClient.clear());

test('a car keeps the picture that the list has, though the reply to a registration or a change had none', async () => {
  lag.longest = 6000;
  const newCar = { vehicleId: 7, vehicleNumber: '12가3456' } as MyCar;
  const storedCar = { ...newCar, vehicleImagePath: 'https://a.test/car.png' };
  const getMyCars = jest.spyOn(driver, 'getMyCars').mockResolvedValue({ data: [] });
  await queryClient.fetchQuery(myCarsQuery);
  acceptWrite({ dataChanges: addedCar({ ...newCar, vehicleImagePath: '' }) });
  getMyCars.mockResolvedValue({ data: [storedCar] });
  expect(await queryClient.fetchQuery(myCarsQuery)).toMatchObject([storedCar]);
  acceptWrite({ dataChanges: [changedCar({ ...newCar, vehicleImagePath: '', isMainCar: true })] });
  expect(queryClient.getQueryData(myCarsQuery.queryKey)).toMatchObject([{ ...storedCar, isMainCar: true }]);
  expect(await queryClient.fetchQuery(myCarsQuery)).toMatchObject([{ ...storedCar, isMainCar: true }]);
});
