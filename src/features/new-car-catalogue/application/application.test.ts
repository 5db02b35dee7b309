import { carryOut } from '@/api/write';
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

test('an application whose answer was lost is found, not sent again; another form makes another one', async () => {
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
  const made = await carryOut(specialWrite, { request, car });
  await world.next({ path: '/api/**', method: 'POST', drop: true, acts: true });
  await expect(carryOut(specialWrite, { request, car })).rejects.toThrow();
  expect(await carryOut(specialWrite, { request, car })).toBe(made + 1);
  const forACompany = { ...request, employmentType: 'CORPORATION' as const };
  expect(await carryOut(specialWrite, { request: forACompany, car })).toBe(made + 2);
});
