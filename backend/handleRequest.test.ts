import { createHash } from 'node:crypto';
import { createServer, request as send } from 'node:http';
import type { AddressInfo } from 'node:net';
import { runControl } from './controls';
import { handleRequest } from './handleRequest';
import { backend } from './middleware';
import { matchPath } from './route';
import { routes } from './routes';
import { worldOf } from './runningWorlds';

const MINJUN = 'token-1001';
const SEOYEON = 'token-1002';

type Call = { world?: string; token?: string; method?: string; body?: unknown; headers?: Record<string, string> };

const call = (path: string, { world = 'test', token, method = 'GET', body, headers }: Call = {}) =>
  handleRequest(
    new Request(`http://localhost${path}`, {
      method,
      headers: {
        'x-world': world,
        ...(token && { authorization: `Bearer ${token}` }),
        ...(body !== undefined && !(body instanceof FormData) && { 'content-type': 'application/json' }),
        ...headers,
      },
      body: body === undefined || body instanceof FormData ? (body as undefined) : JSON.stringify(body),
    }),
  );
const control = (name: string, input?: unknown) => call(`/__world/${name}`, { method: 'POST', body: input ?? {} });
const recordedCalls = () => worldOf('test').calls;

beforeEach(() => control('start', { name: 'owner' }));

test.each([
  ['/cars/:id', '/cars/7', { id: '7' }],
  ['/cars/:id', '/cars/a%2Fb%20c', { id: 'a/b c' }],
  ['/cars/:id', '/cars', undefined],
  ['/cars/:id', '/cars/7/parts', undefined],
  ['/cars/*/parts', '/cars/7/parts', {}],
  ['/cars/**', '/cars/7/parts', {}],
  ['/cars/**', '/bikes/7/parts', undefined],
])('the pattern %s against the path %s', (pattern, path, params) => {
  expect(matchPath(pattern, path)).toEqual(params);
});

test('no two routes have the same method and path', () => {
  const shapes = routes.map(({ method, path }) => `${method} ${path.replace(/:\w+/g, ':')}`);
  expect(shapes.filter((shape, index) => shapes.indexOf(shape) !== index)).toEqual([]);
});

// The calls that the app makes at its start with a signed-in user.
test.each<[path: string, options: Call]>([
  ['/api/cms/app-banners?funnel=MYCAR_MANAGE', {}],
  ['/api/driver/app-config', {}],
  ['/api/auth/auth/profile', {}],
  ['/api/auth/fcm/token', { method: 'PUT', body: { accountId: 0, firebaseToken: 'x' } }],
  ['/api/driver/vehicles', {}],
  ['/api/driver/insurances/companies', {}],
  ['/api/vehicle/v2/driver/account/detail', {}],
  ['/api/newcar/v1/autoretail/account/1001', { headers: { 'x-api-key': 'local-driver' } }],
  ['/api/platform/v2/driving-agent/auth', { headers: { 'x-api-key': 'local-driving-agent' } }],
  [
    '/api/platform/v2/driving-agent/calls/latest/status',
    { headers: { 'x-api-key': 'local-driving-agent', AUTH_KEY: 'chauffeur-key-1001' } },
  ],
  ['/api/newcar/v1/log/data', { method: 'POST', body: {}, headers: { 'x-api-key': 'local-analytics' } }],
])('the app’s start gets a reply from %s', async (path, options) => {
  expect((await call(path, { token: MINJUN, ...options })).status).toBe(200);
});

test.each<[why: string, status: number, path: string, options: Call]>([
  ['no token', 401, '/api/driver/vehicles', {}],
  ['an unknown token', 401, '/api/driver/vehicles', { token: 'token-9' }],
  ['the caller’s own car', 200, '/api/driver/vehicles/2001', { token: MINJUN, method: 'DELETE' }],
  ['another account’s car', 403, '/api/driver/vehicles/2001', { token: SEOYEON, method: 'DELETE' }],
  ['a car that does not exist', 404, '/api/driver/vehicles/1', { token: MINJUN, method: 'DELETE' }],
  ['another account in the query', 403, '/api/driver/vehicles?accountId=1001', { token: SEOYEON }],
  [
    'another account in the path',
    403,
    '/api/newcar/v1/autoretail/account/1001',
    { token: SEOYEON, headers: { 'x-api-key': 'local-driver' } },
  ],
  [
    'another account in the body',
    403,
    '/api/auth/fcm/token',
    { token: SEOYEON, method: 'PUT', body: { accountId: 1001, firebaseToken: '' } },
  ],
  ['no key for the gateway', 403, '/api/newcar/v1/autoretail/account/1001', { token: MINJUN }],
  ['no key for the chauffeur service', 403, '/api/platform/v2/driving-agent/auth', { token: MINJUN }],
  ['an old token for public data', 200, '/api/driver/faqs', { token: 'token-9' }],
])('with %s the status is %i', async (_why, status, path, options) => {
  expect((await call(path, options)).status).toBe(status);
});

test('each kind of back end reports errors in its own way, and a web page shows them', async () => {
  const bodyOf = async (path: string) => (await call(path)).json();
  expect(await bodyOf('/api/driver/nothing')).toMatchObject({ statusCode: 501 });
  expect(await bodyOf('/api/newcar/nothing')).toMatchObject({ success: false, payload: null });
  expect(await bodyOf('/api/main/nothing')).toMatchObject({ status: 501, type: expect.stringMatching('/errors/') });
  const page = await call('/pages/nothing');
  expect([page.status, await page.text()]).toEqual([501, expect.stringContaining('페이지를 열 수 없어요')]);
  expect(recordedCalls().map(({ status }) => status)).toEqual([501, 501, 501, 501]);
});

test('each planned reply is sent once, in order, and then the real replies again', async () => {
  await control('next', { path: '/api/driver/:any', status: 500 });
  await control('next', { path: '/api/driver/faqs', method: 'GET', body: { data: [] } });
  await control('next', { path: '/api/driver/faqs', method: 'POST', status: 500 });
  await control('next', { path: '/api/**', drop: true });
  const replies = [];
  for (let count = 0; count < 4; count += 1) replies.push(await call('/api/driver/faqs'));
  // A dropped call has the status 0.
  expect(replies.map(({ status }) => status)).toEqual([500, 200, 0, 200]);
  expect(await replies[1]?.json()).toEqual({ data: [] });
  expect(await replies[3]?.json()).toEqual({ data: expect.arrayContaining([expect.anything()]) });
});

test('`release` answers a hanging call, and later calls do not hang either', async () => {
  await control('next', { path: '/api/driver/faqs', hang: true, times: 2 });
  const hanging = call('/api/driver/faqs');
  const firstResult = await Promise.race([hanging, new Promise((resolve) => setTimeout(resolve, 20, 'hangs'))]);
  expect(firstResult).toBe('hangs');
  await control('release');
  expect((await hanging).status).toBe(200);
  expect((await call('/api/driver/faqs')).status).toBe(200);
});

test('a call that hangs while its world starts anew does not change the new one', async () => {
  await control('next', { path: '/api/driver/vehicles/:id', hang: true });
  const remove = () => call('/api/driver/vehicles/2002', { token: MINJUN, method: 'DELETE' });
  const hanging = remove();
  await new Promise((resolve) => setTimeout(resolve, 20));
  await control('start', { name: 'owner' });
  expect([(await hanging).status, (await remove()).status]).toEqual([0, 200]);
});

test('with `acts: true`, a reply is lost after the server has carried out the call', async () => {
  const remove = () => call('/api/driver/vehicles/2002', { token: MINJUN, method: 'DELETE' });
  await control('next', { path: '/api/driver/vehicles/:id', drop: true });
  await control('next', { path: '/api/driver/vehicles/:id', drop: true, acts: true });
  const statuses = [await remove(), await remove(), await remove()].map(({ status }) => status);
  expect(statuses).toEqual([0, 0, 404]);
});

test('each world has data of its own; its name decides what it starts with', async () => {
  const loadCars = async (world: string, token = MINJUN) =>
    (await call('/api/driver/vehicles', { world, token })).json();
  await call('/api/driver/vehicles/2002', { world: 'owner-1', token: MINJUN, method: 'DELETE' });
  expect((await loadCars('owner-1')).data).toHaveLength(1);
  expect((await loadCars('Owner-2.localhost')).data).toHaveLength(2);
  expect((await loadCars('newaccount-1', SEOYEON)).data).toEqual([]);
  expect((await call('/api/driver/faqs', { world: 'serverdown-1' })).status).toBe(503);
});

test('a running world can start anew under another name, also from a request without a JSON content type', async () => {
  expect(() => runControl('start', worldOf('test'), { name: 'nobody' })).toThrow('owner, lean, guest');
  const plainRequest = { method: 'POST', headers: { 'x-world': 'test' }, body: '{"name":"newAccount"}' };
  expect((await handleRequest(new Request('http://localhost/__world', plainRequest))).status).toBe(200);
  expect((await (await call('/api/driver/vehicles', { token: SEOYEON })).json()).data).toEqual([]);
});

test('the clock of a world can be set, and its data fit that time', async () => {
  const readTime = async () => (await (await call('/__world')).json()).now.slice(0, 16);
  await control('start', { name: 'owner', now: '2027-05-01T00:00:00+09:00' });
  expect(await readTime()).toBe('2027-04-30T15:00');
  const { data } = await (await call('/api/driver/vehicles', { token: MINJUN })).json();
  // The data depend on the world's time: this policy of one year always ends in three weeks.
  expect(data[0].insuranceJoinDate).toBe('2026-05-22');
  await control('clock', { advanceSeconds: 3600 });
  expect(await readTime()).toBe('2027-04-30T16:00');
  expect((await control('clock', { now: 'soon' })).status).toBe(400);
  expect((await control('clock')).status).toBe(400);
});

test('an expired token is refused, and a new sign-in gives another one', async () => {
  await control('expire', { mail: 'minjun@kavrin.test' });
  expect((await call('/api/driver/vehicles', { token: MINJUN })).status).toBe(401);
  expect((await call('/api/driver/vehicles', { token: SEOYEON })).status).toBe(200);
  const signIn = async (password: string) => {
    const body = { mail: 'minjun@kavrin.test', providerNm: 'kavrin', password };
    const reply = await call('/api/auth/auth/sign-in', { method: 'POST', body });
    return [reply.status, (await reply.json()).data?.accessToken];
  };
  // The app sends a digest, never the password itself.
  expect(await signIn('minjun1234')).toEqual([401, undefined]);
  const [status, token] = await signIn(createHash('sha256').update('minjun1234').digest('hex'));
  expect([status, (await call('/api/driver/vehicles', { token })).status]).toEqual([200, 200]);
});

test('an uploaded picture can be loaded from the address in the reply', async () => {
  const form = new FormData();
  form.append('isMainCar', 'true');
  form.append('file', new Blob(['picture'], { type: 'image/png' }) as never, 'car.png');
  const { data } = await (
    await call('/api/driver/vehicles/2002', { token: MINJUN, method: 'PATCH', body: form })
  ).json();
  expect(data).toMatchObject({ isMainCar: true, previewImagePath: '/uploads/1/car.png' });
  expect(await (await call(`/files${data.previewImagePath}`)).text()).toBe('picture');
  expect(recordedCalls()[0]?.body).toMatchObject({ isMainCar: 'true', file: { name: 'car.png', type: 'image/png' } });
});

test('with `drop: true` the connection breaks within the reply; paths of the app are passed on', async () => {
  const server = createServer((request, response) => void backend(request, response, () => response.end('app')));
  await new Promise<void>((resolve) => server.listen(0, resolve));
  const { port } = server.address() as AddressInfo;
  const outcomeOf = (path: string) =>
    new Promise((resolve) => {
      send({ port, path, headers: { 'x-world': 'test' } }, (response) => {
        response.on('data', () => {}).on('end', () => resolve('complete'));
        response.on('error', () => resolve('broken'));
      })
        .on('error', () => resolve('no reply'))
        .end();
    });
  await control('next', { path: '/api/driver/faqs', drop: true });
  expect([await outcomeOf('/api/driver/faqs'), await outcomeOf('/my-car-list')]).toEqual(['broken', 'complete']);
  server.close();
});

test('with a lag, reads see a write later than its own reply; the host that was written to may know it at once', async () => {
  const countCars = async () => (await (await call('/api/driver/vehicles', { token: MINJUN })).json()).data.length;
  const remove = () => call('/api/driver/vehicles/2002', { token: MINJUN, method: 'DELETE' });
  await control('lag', { ms: 60_000 });
  await remove();
  expect([await countCars(), (await remove()).status]).toEqual([2, 404]);
  const options = { token: MINJUN, headers: { 'x-api-key': 'local-driver' } };
  const quote = worldOf('test').newCarHistory.quotes.find(({ isRead }) => !isRead);
  await call(`/api/newcar/v1/matching/suggestion/${quote?.id}`, options);
  // A mark that a read sets is not lost.
  expect(quote?.isRead).toBe(true);
  await control('clock', { advanceSeconds: 60 });
  expect(await countCars()).toBe(1);

  const SETTINGS = '/api/newcar/v1/autoretail/account/1001';
  const readConsents = async () => [
    (await (await call(SETTINGS, options)).json()).payload.marketing_notification_yn,
    (await (await call('/api/auth/auth/profile', options)).json()).data.marketingNotificationYN,
  ];
  const [before] = await readConsents();
  await control('lag', { ms: 60_000, hosts: 'other' });
  await call(SETTINGS, { ...options, method: 'PATCH', body: { marketing_notification_yn: !before } });
  expect(await readConsents()).toEqual([!before, before]);
});
