import { carryOut } from '@/api/write';
import { world } from '../../../../test/world';
import { distanceText } from './distanceText';
import { specialWrite } from './useApplication';

test.each([
  [20_000, '2만km'],
  [120_000, '12만km'],
  [15_000, '15,000km'],
  [5000, '5,000km'],
])('%s km are written as "%s"', (km, text) => {
  expect(distanceText(km)).toBe(text);
});

test('an application whose answer was lost is found, not sent again; another car or form makes another one', async () => {
  await world.signIn('ara');
  const request = {
    carId: '3102',
    name: '윤아라',
    phone: '010-7788-1234',
    employmentType: 'INDIVIDUAL',
    insuranceAge: 'OVER_TWENTY_SIX',
    paymentType: 'LEASE_RENT',
  } as const;
  const made = await carryOut(specialWrite, request);
  await world.next({ path: '/api/**', method: 'POST', drop: true, acts: true });
  await expect(carryOut(specialWrite, request)).rejects.toThrow();
  expect(await carryOut(specialWrite, { ...request, carId: 3101 })).toBe(made + 2);
  expect(await carryOut(specialWrite, request)).toBe(made + 1);
  const forACompany = { ...request, employmentType: 'CORPORATION' as const };
  expect(await carryOut(specialWrite, forACompany)).toBe(made + 3);
});
