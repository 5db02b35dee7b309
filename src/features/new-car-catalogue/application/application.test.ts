import { carryOut } from '@/api/write';
import { idFor } from '../../../../backend/worlds';
import { world } from '../../../../test/world';
import { specialApi } from '../special/specialApi';
import { distanceText } from './distanceText';
import { specialWrite } from './useApplication';

test.each([
  [20_000, '2만km'],
  [120_000, '12만km'],
  [15_000, '15,000km'],
  [5000, '5,000km'],
])('%s km read %s', (km, text) => {
  expect(distanceText(km)).toBe(text);
});

test('an application whose answer was lost is found, not sent again; another answer makes another one', async () => {
  await world.signIn('ara');
  const car = await specialApi.getSpecialCarDetail({ id: '3102' });
  const request = {
    carId: '3102',
    name: '윤아라',
    phone: '010-7788-1234',
    employmentType: 'INDIVIDUAL',
    insuranceAge: 'OVER_TWENTY_SIX',
    paymentType: 'LEASE_RENT',
  } as const;
  const application = { request, car, accountId: idFor('ara') };
  const made = await carryOut(specialWrite, application);
  expect(await carryOut(specialWrite, application, true)).toBe(made);
  const bought = { ...application, request: { ...request, paymentType: 'INSTALLMENT_ONE_TIME' as const } };
  expect(await carryOut(specialWrite, bought, true)).toBe(made + 1);
  const forACompany = { ...application, request: { ...request, employmentType: 'CORPORATION' as const } };
  expect(await carryOut(specialWrite, forACompany, true)).toBe(made + 2);
});
