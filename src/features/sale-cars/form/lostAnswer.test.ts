import { newCar } from '@/api/rest/newCar';
import { newCarSaleCar } from '@/api/rest/newCarSaleCar';
import { runWrite } from '@/api/write';
import { idFor } from '../../../../backend/worlds';
import { world } from '../../../../test/world';
import { INITIAL_FORM, saleCarRequest } from './saleCarForm';
import {
  IMMEDIATELY_BUY_METHOD_LIST,
  IMMEDIATELY_DEPOSIT_PERCENT_LIST,
  IMMEDIATELY_EMPLOYMENT_LIST,
  IMMEDIATELY_INSURANCE_AGE_LIST,
  INSTALLMENT_PERIOD_LIST,
} from './terms';
import { saleCarWrite } from './useSaleCarRequest';

const buyer = { accountId: idFor('ara'), userName: '윤아라', phoneNumber: '010-7788-1234' };
const [employment] = IMMEDIATELY_EMPLOYMENT_LIST;
/** The id of a model of which several cars are in stock. */
const BMW_5_SERIES = 6702;
const postedRequests = async () =>
  (await world.calls()).filter(({ method, path }) => method === 'POST' && /request$/.test(path));

/** The server stores the next request, but its answer gets lost. */
const loseNextAnswer = () => world.next({ path: '/api/**', method: 'POST', drop: true, acts: true });

beforeEach(() => world.signIn('ara'));

describe('after a lost answer', () => {
  /** Two cars in stock, the terms of a request, and a function that sends it. */
  async function prepareRequest() {
    const [firstCar, secondCar] = await newCarSaleCar.getNewCarSaleCarDetailList({
      sale_type: 'LEASE_RENT',
      model_id: BMW_5_SERIES,
    });
    if (!firstCar || !secondCar) throw new Error('too few cars in stock');
    const car = { ...firstCar, model_name: '', model_img_path: '', brand_img_path: '' };
    const [insuranceAge] = IMMEDIATELY_INSURANCE_AGE_LIST;
    const [zeroPercent] = IMMEDIATELY_DEPOSIT_PERCENT_LIST;
    const form = { ...INITIAL_FORM, employment, insuranceAge, deposit: zeroPercent };
    const send = (terms = form, target = car) =>
      runWrite(saleCarWrite, { request: saleCarRequest(terms, target, buyer), car: target });
    return { car, otherCar: { ...car, ...secondCar }, form, send };
  }

  test('the same request is not sent again, even if the dealer has called meanwhile', async () => {
    const { send } = await prepareRequest();
    // An older request with the same terms: it must not be taken for the lost one.
    await send();
    await loseNextAnswer();
    await expect(send()).rejects.toThrow();
    // The dealer calls within two hours. The stored request then has another status.
    await world.clock({ advanceSeconds: 2 * 60 * 60 });
    await send();
    expect(await postedRequests()).toHaveLength(2);
  });

  test('a request with other terms is sent', async () => {
    const { form, send } = await prepareRequest();
    await loseNextAnswer();
    await expect(send()).rejects.toThrow();
    await send({ ...form, deposit: IMMEDIATELY_DEPOSIT_PERCENT_LIST[3] });
    expect(await postedRequests()).toHaveLength(2);
  });

  test('a request for another car is sent, and the first one is still not sent again', async () => {
    const { form, otherCar, send } = await prepareRequest();
    await loseNextAnswer();
    await expect(send()).rejects.toThrow();
    await send(form, otherCar);
    expect(await postedRequests()).toHaveLength(2);
    await send();
    expect(await postedRequests()).toHaveLength(2);
  });
});

test('after a lost answer, a request for instalments is found even if only the list has its months', async () => {
  const [stockCar] = await newCarSaleCar.getNewCarSaleCarDetailList({
    sale_type: 'INSTALLMENT_PAY_IN_FULL',
    model_id: BMW_5_SERIES,
  });
  if (!stockCar) throw new Error('no car in stock');
  const car = { ...stockCar, model_name: '', model_img_path: '', brand_img_path: '' };
  const form = {
    ...INITIAL_FORM,
    employment,
    buyMethod: IMMEDIATELY_BUY_METHOD_LIST[0],
    installmentMonth: INSTALLMENT_PERIOD_LIST[2],
    installmentOriginalPrice: '1,000',
  };
  const input = { request: saleCarRequest(form, car, buyer), car };
  await loseNextAnswer();
  await expect(runWrite(saleCarWrite, input)).rejects.toThrow();
  // From now on the server's details of the request lack the months.
  const { payload } = await newCar.getConsultingRequestList({ account_id: buyer.accountId, page: 0, size: 1 });
  const { consulting_request_id = 0 } = payload.content[0] ?? {};
  const { installment_period: _, ...details } = await newCar.getConsultingRequestDetail({ consulting_request_id });
  await world.next({ path: '/api/newcar/v2/consulting/request/:id', body: { success: true, payload: details } });
  await runWrite(saleCarWrite, input);
  expect(await postedRequests()).toHaveLength(1);
});
