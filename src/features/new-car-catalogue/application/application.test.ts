import { newCar } from '@/api/rest/newCar';
import { runWrite } from '@/api/write';
import { world } from '../../../../test/world';
import { distanceText } from './distanceText';
import { specialCarWrite } from './useApplication';

const REQUEST = {
  carId: 3102,
  name: '윤아라',
  phone: '010-7788-1234',
  employmentType: 'INDIVIDUAL',
  insuranceAge: 'OVER_TWENTY_SIX',
  paymentType: 'LEASE_RENT',
} as const;

test.each([
  [20_000, '2만km'],
  [120_000, '12만km'],
  [15_000, '15,000km'],
  [5000, '5,000km'],
])('%s km are written as "%s"', (km, text) => {
  expect(distanceText(km)).toBe(text);
});

test('after a lost answer only the same application is not sent again', async () => {
  await world.signIn('ara');
  const firstId = await runWrite(specialCarWrite, REQUEST);
  // The server stores the next application too, but its answer is lost. Ids count up.
  const lostId = firstId + 1;
  await world.next({ path: '/api/**', method: 'POST', drop: true, acts: true });
  await expect(runWrite(specialCarWrite, REQUEST)).rejects.toThrow();
  expect(await runWrite(specialCarWrite, { ...REQUEST, carId: 3101 })).toBe(lostId + 1);
  // The server may return the form's ids in place of its texts.
  const storedRequest = await newCar.getConsultingRequestDetail({ consulting_request_id: lostId });
  const payload = { ...storedRequest, employment_type: 'INDIVIDUAL', insurance_age: 26 };
  await world.next({ path: `/api/newcar/v2/consulting/request/${lostId}`, body: { success: true, payload } });
  expect(await runWrite(specialCarWrite, REQUEST)).toBe(lostId);
  const companyRequest = { ...REQUEST, employmentType: 'CORPORATION' as const };
  expect(await runWrite(specialCarWrite, companyRequest)).toBe(lostId + 2);
});

test('an application that did not arrive is sent, although there is one for a grade with a longer name', async () => {
  await world.signIn('ara');
  const wagon = { ...REQUEST, carId: 3101 };
  await world.next({ path: '/api/**', method: 'POST', drop: true });
  await expect(runWrite(specialCarWrite, wagon)).rejects.toThrow();
  const dieselId = await runWrite(specialCarWrite, { ...REQUEST, carId: 3104 });
  expect(await runWrite(specialCarWrite, wagon)).toBe(dieselId + 1);
});
