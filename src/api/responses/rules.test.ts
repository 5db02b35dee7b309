import { world } from '../../../test/world';
import { kavrinApi } from '../kavrinApi';

const { driver, insuranceSponsoredEmergency: emergency, contents, newCar, newCarSaleCar } = kavrinApi;
const CAR_ID = 2001;
/** The insurer that sends roadside help, and one that does not. */
const [SPONSOR_ID, OTHER_INSURER_ID] = [1, 2];
/** The result of a dispatch that the insurer accepts. */
const ACCEPTED = '1';
/** A request of the account "minjun", with three quotes, two of them unread. */
const REQUEST_ID = 7105;
const UNREAD_QUOTE_ID = 5106;

test('the insurer finds a policy by car, birth date and name, and pays for a limited number of dispatches', async () => {
  await world.signIn('minjun');
  await driver.updateMyCarInsurance(CAR_ID, { insuranceCompanyId: OTHER_INSURER_ID, insuranceJoinDate: '20260301' });
  const loadDispatchesLeft = async () => {
    const count = await emergency.getInsuranceSponsoredEmergencyCount({ vehicle_id: CAR_ID });
    return count ? count.totalCnt - count.usedCnt : 0;
  };
  expect(await driver.getSponsoredInsurance(CAR_ID)).toEqual([]);
  expect(await loadDispatchesLeft()).toBe(0);

  const findPolicyStart = async (id_no: string) => {
    const lookup = { id_no, car_no: '123가4567', insurance_subscriber: '김민준' };
    return (await driver.updateSponsoredInsurance(lookup, CAR_ID, SPONSOR_ID)).insurance_start_dt?.trim();
  };
  // The last digit is the gender digit of the resident number, which is 1 for this man.
  expect(await findPolicyStart('8804122')).toBe('');
  expect(await loadDispatchesLeft()).toBe(0);
  expect(await findPolicyStart('8804121')).toMatch(/^\d{8}$/);
  expect((await driver.getMyCars()).data[0]?.insuranceCompanyId).toBe(SPONSOR_ID);

  const requestDispatch = async () => {
    const { payload } = await emergency.postInsuranceSponsoredEmergency({
      company: 'hyundai',
      vehicle_id: CAR_ID,
      phone_no: '01023456789',
      service_code: 1,
      request_code: '6',
    });
    return payload.szRetCode;
  };
  const dispatchesLeft = await loadDispatchesLeft();
  expect(dispatchesLeft).toBeGreaterThan(0);
  for (let count = 0; count < dispatchesLeft; count += 1) expect(await requestDispatch()).toBe(ACCEPTED);
  expect(await loadDispatchesLeft()).toBe(0);
  expect(await requestDispatch()).not.toBe(ACCEPTED);

  await world.signIn('seoyeon');
  await expect(loadDispatchesLeft()).rejects.toMatchObject({ response: { status: 403 } });
});

test('a car that the server answers with 404 has no renewal', async () => {
  await world.signIn('minjun');
  await world.next({ path: '/api/newcar/v2/driver/insurance/expected/:vehicleId', status: 404 });
  expect((await driver.getReNewInsurance(CAR_ID)).payload).toBeNull();
});

test('contents are listed in pages, by type, category and tag, and without the content that is open', async () => {
  const loadIds = async (params: Parameters<typeof contents.getList>[0]) =>
    (await contents.getList(params)).payload.contents_list.map(({ contents_id }) => contents_id);
  const pages = [1, 2, 3].map((page_no) =>
    loadIds({ contents_type: 'tv', sorting_type: 'recent', page_no, per_page: 12 }),
  );
  const [firstPage = [], secondPage = [], thirdPage] = await Promise.all(pages);
  expect([firstPage.length, thirdPage]).toEqual([12, []]);
  expect([...firstPage, ...secondPage]).toEqual(await loadIds({ contents_type: 'tv' }));
  expect(await loadIds({ contents_type: 'tv', page_no: 1, per_page: 5, contents_id: firstPage[0] })).toEqual(
    firstPage.slice(1, 6),
  );
  // The films about camping by car.
  expect(await loadIds({ contents_type: 'tv', category_id: 6 })).toEqual([131, 111, 98]);
  // The app recommends contents with these tags, three of them for the user's age.
  for (const tag of ['20대', '30대', '40대', '50대', '60대', '유지보수', '중고차']) {
    expect((await loadIds({ tag })).length).toBeGreaterThanOrEqual(3);
  }
});

test('the details of a content that does not exist are null', async () => {
  expect(await contents.getDetail({ contents_id: 1 })).toBeNull();
});

test('quotes are listed in the requested order, and an opened quote counts as read', async () => {
  await world.signIn('minjun');
  const loadDiscounts = async (sort: string) =>
    (await newCar.getMatchingSuggestionList({ matching_request_id: REQUEST_ID, sort, size: 20 })).payload.content.map(
      ({ vehicle_discount_amount }) => Number(vehicle_discount_amount) / 10_000,
    );
  expect(await loadDiscounts('vehicle_discount_amount,DESC')).toEqual([750, 620, 500]);
  expect(await loadDiscounts('vehicle_discount_amount')).toEqual([500, 620, 750]);
  expect(await loadDiscounts('create_dt,DESC')).toEqual([620, 750, 500]);

  const loadUnreadCount = async () =>
    (await newCar.getMatchingRequestDetail({ accountId: 1001, matchingRequestId: REQUEST_ID })).payload.not_read_count;
  expect(await loadUnreadCount()).toBe(2);
  await newCar.getMatchingSuggestionDetail({ matching_suggestion_id: UNREAD_QUOTE_ID });
  expect(await loadUnreadCount()).toBe(1);
});

test('cars in stock can be sorted by two fields', async () => {
  const rows = await newCarSaleCar.getNewCarSaleCarList({
    sale_type: 'LEASE_RENT',
    sort: ['is_popular,desc', 'monthly_price,asc'],
  });
  // Popular cars come first, and each group begins with the cheapest car: these numbers must then rise.
  const ranks = rows.map((row) => (row.is_popular ? 0 : 1e9) + Number(row.sale_car_price_response_dto?.monthly_price));
  expect(ranks).toEqual([...ranks].sort((first, second) => first - second));
  // A model that can be leased as well as rented is one row.
  expect(rows.find(({ model_id }) => model_id === 6702)?.sale_type_list).toEqual(['LEASE', 'RENT']);
});
