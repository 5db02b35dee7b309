import { world } from '../../../test/world';
import { kavrinApi } from '../kavrinApi';

const { driver, insuranceSponsoredEmergency: emergency, contents, newCar, newCarSaleCar } = kavrinApi;
const CAR = 2001;

test('the insurer finds a policy by car, birth date and name, and pays for a limited number of dispatches', async () => {
  await world.signIn('minjun');
  await driver.updateMyCarInsurance(CAR, { insuranceCompanyId: 2, insuranceJoinDate: '20260301' });
  const left = async () => {
    const { totalCnt, usedCnt } = await emergency.getInsuranceSponsoredEmergencyCount({ vehicle_id: CAR });
    return totalCnt - usedCnt;
  };
  expect(await driver.getSponsoredInsurance(CAR)).toEqual([]);
  expect(await left()).toBe(0);

  const lookUp = async (id_no: string) => {
    const wanted = { id_no, car_no: '123가4567', insurance_subscriber: '김민준' };
    return (await driver.updateSponsoredInsurance(wanted, CAR, 1)).insurance_start_dt?.trim();
  };
  // The birth date with the next digit of the resident number, which is 1 for this man.
  expect(await lookUp('8804122')).toBe('');
  expect(await left()).toBe(0);
  expect(await lookUp('8804121')).toMatch(/^\d{8}$/);
  expect((await driver.getMyCars()).data[0]?.insuranceCompanyId).toBe(1);

  const call = async () => {
    const { payload } = await emergency.postInsuranceSponsoredEmergency({
      company: 'hyundai',
      vehicle_id: CAR,
      phone_no: '01023456789',
      service_code: 1,
      request_code: '6',
    });
    return payload.szRetCode;
  };
  for (let count = await left(); count > 0; count -= 1) expect(await call()).toBe('1');
  expect(await left()).toBe(0);
  expect(await call()).not.toBe('1');

  await world.signIn('seoyeon');
  await expect(left()).rejects.toMatchObject({ response: { status: 403 } });
});

test('contents are listed in pages, by type, category and tag, and without the content that is open', async () => {
  const ids = async (params: Parameters<typeof contents.getList>[0]) =>
    (await contents.getList(params)).payload.contents_list.map(({ contents_id }) => contents_id);
  const pages = [1, 2, 3].map((page_no) => ids({ contents_type: 'tv', sorting_type: 'recent', page_no, per_page: 12 }));
  const [first = [], second = [], third] = await Promise.all(pages);
  expect([first.length, third]).toEqual([12, []]);
  expect([...first, ...second]).toEqual(await ids({ contents_type: 'tv' }));
  expect(await ids({ contents_type: 'tv', page_no: 1, per_page: 5, contents_id: first[0] })).toEqual(first.slice(1, 6));
  expect(await ids({ contents_type: 'tv', category_id: 6 })).toEqual([131, 111, 98]);
  for (const tag of ['20대', '30대', '40대', '50대', '60대', '유지보수', '중고차']) {
    expect((await ids({ tag })).length).toBeGreaterThan(2);
  }
  expect(await contents.getDetail({ contents_id: 1 })).toBeNull();
});

test('quotes are listed in the asked order, and an opened quote counts as read', async () => {
  await world.signIn('minjun');
  const discounts = async (sort: string) =>
    (await newCar.getMatchingSuggestionList({ matching_request_id: 7105, sort })).payload.content.map(
      ({ vehicle_discount_amount }) => vehicle_discount_amount / 10_000,
    );
  expect(await discounts('vehicle_discount_amount,DESC')).toEqual([750, 620, 500]);
  expect(await discounts('vehicle_discount_amount')).toEqual([500, 620, 750]);
  expect(await discounts('create_dt,DESC')).toEqual([620, 750, 500]);

  const unread = async () =>
    (await newCar.getMatchingRequestDetail({ accountId: 1001, matchingRequestId: 7105 })).payload.not_read_count;
  expect(await unread()).toBe(2);
  await newCar.getMatchingSuggestionDetail({ matching_suggestion_id: 5106 });
  expect(await unread()).toBe(1);
});

test('cars for immediate delivery can be sorted by two fields', async () => {
  const rows = await newCarSaleCar.getNewCarSaleCarList({
    sale_type: 'LEASE_RENT',
    sort: ['is_popular,desc', 'monthly_price,asc'],
  });
  // Popular cars come first, and of both kinds the cheapest: higher numbers must follow lower ones.
  const order = rows.map((row) => (row.is_popular ? 0 : 1e9) + row.sale_car_price_response_dto.monthly_price);
  expect(order).toEqual([...order].sort((one, other) => one - other));
  expect(rows.find(({ model_id }) => model_id === 6702)?.sale_type_list).toEqual(['LEASE', 'RENT']);
});
