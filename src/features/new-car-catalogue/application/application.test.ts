import { newCar } from '@/api/rest/newCar';
import { runWrite } from '@/api/write';
import { world } from '../../../../test/world';
import { distanceText } from './distanceText';
import { specialCarWrite } from './useApplication';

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
  const request = {
    carId: 3102,
    name: '윤아라',
    phone: '010-7788-1234',
    employmentType: 'INDIVIDUAL',
    insuranceAge: 'OVER_TWENTY_SIX',
    paymentType: 'LEASE_RENT',
  } as const;
  const firstId = await runWrite(specialCarWrite, request);
  // The server stores the next application too, but its answer is lost. Ids count up.
  const lostId = firstId + 1;
  await world.next({ path: '/api/**', method: 'POST', drop: true, acts: true });
  await expect(runWrite(specialCarWrite, request)).rejects.toThrow();
  expect(await runWrite(specialCarWrite, { ...request, carId: 3101 })).toBe(lostId + 1);
  // The server may return the form's ids in place of its texts.
  const storedRequest = await newCar.getConsultingRequestDetail({ consulting_request_id: lostId });
  const payload = { ...storedRequest, employment_type: 'INDIVIDUAL', insurance_age: 26 };
  await world.next({ path: `/api/newcar/v2/consulting/request/${lostId}`, body: { success: true, payload } });
  expect(await runWrite(specialCarWrite, request)).toBe(lostId);
  const companyRequest = { ...request, employmentType: 'CORPORATION' as const };
  expect(await runWrite(specialCarWrite, companyRequest)).toBe(lostId + 2);
});
