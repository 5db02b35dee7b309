import { localSettings } from '@/core/settings.types';
import { runControl } from '../controls';
import { handleRequest } from '../handleRequest';
import { worldOf } from '../runningWorlds';

const WORLD = 'quotes';
const NEW_QUOTE = { title: '새로운 견적이 도착했어요!', isRead: false, linkPath: 'kavrin://new-car/matching-history' };
const LATER = { advanceSeconds: 61 * 60 };

async function load(path: string, method = 'GET', body?: object) {
  const headers = { 'x-world': WORLD, authorization: 'Bearer token-1001', 'content-type': 'application/json' };
  const key = { 'x-api-key': localSettings('').NEW_CAR_DRIVER_KEY };
  const reply = await handleRequest(
    new Request(`http://localhost/api${path}`, {
      method,
      headers: { ...headers, ...key },
      body: body && JSON.stringify(body),
    }),
  );
  expect(reply.status).toBe(200);
  return reply.json();
}
const call = async (method: string, path: string, body?: object) => (await load(path, method, body)).payload;

beforeEach(() => runControl('start', worldOf(WORLD), { name: 'owner' }));

test('a new quote adds a message to the inbox', async () => {
  const newest = async () => (await call('GET', '/vehicle/v2/driver/notification?size=1')).content;
  // The user asks again after a cancelled request.
  await call('PATCH', '/newcar/v1/matching/request/7103', { matching_status: 'RETRY' });
  expect(await newest()).not.toMatchObject([NEW_QUOTE]);
  runControl('clock', worldOf(WORLD), LATER);
  expect(await newest()).toMatchObject([NEW_QUOTE]);
});

test('an unread quote is news only as long as its request can be opened', async () => {
  const hasNews = async () => (await load('/main/car-purchase/new/notification')).hasUnreadSuggestion;
  for (const id of [5106, 5107]) await call('GET', `/newcar/v1/matching/suggestion/${id}`);
  expect(await hasNews()).toBe(false);
  await call('PATCH', '/newcar/v1/matching/request/7103', { matching_status: 'RETRY' });
  runControl('clock', worldOf(WORLD), LATER);
  expect(await hasNews()).toBe(true);
  runControl('clock', worldOf(WORLD), { advanceSeconds: 15 * 24 * 60 * 60 });
  expect(await hasNews()).toBe(false);
});

test('a consultation without a quote gets a dealer of its brand after an hour', async () => {
  const { consulting_request_id: id } = await call('POST', '/newcar/v2/consulting/request/DOMESTIC', {
    brand_id: 2,
    model_id: 206,
    grade_id: 20_601,
    exterior_color_name: '루비 레드',
    payment_type: 'PAY_IN_FULL',
    consulting_status: 'CONSULTING_RECEIPT',
    name: '김민준',
    phone: '010-2345-6789',
  });
  const dealer = async () => (await call('GET', `/newcar/v2/consulting/request/${id}`)).dealer_response_dto;
  expect(await dealer()).toBeNull();
  runControl('clock', worldOf(WORLD), LATER);
  expect(await dealer()).toMatchObject({ brand_name: '기아' });
});

test('a consultation about a quote has the interior colour of the request', async () => {
  const { matching_request_id } = await call('POST', '/newcar/v2/matching/request', {
    brand_id: 67,
    model_id: 6719,
    grade_id: 671_902,
    exterior_color_name: '미정',
    inner_color_name: '새들 탄',
    payment_type: 'PAY_IN_FULL',
    matching_status: 'REQUEST',
    name: '김민준',
    phone: '010-2345-6789',
  });
  runControl('clock', worldOf(WORLD), LATER);
  const { content: quotes } = await call(
    'GET',
    `/newcar/v1/matching/suggestion?matching_request_id=${matching_request_id}`,
  );
  const { matching_suggestion_id } = quotes[0];
  await call('POST', '/newcar/v1/consulting/request', { consulting_type: 'MATCHING', matching_suggestion_id });
  const { content: consultations } = await call('GET', '/newcar/v2/consulting/request');
  expect(consultations[0]).toMatchObject({ consulting_type: 'MATCHING', inner_color_name: '새들 탄' });
});
