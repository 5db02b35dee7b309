import { appStorage } from '@/core/appStorage';
import { customEvents, deviceEvents } from '@/core/deviceEvents';
import { pendingRetries } from '@/core/retryAfterOutage';
import { endSession } from '@/features/account/session/signOut';
import { targetOf } from '@/gates/links/deepLinkTable';
import { system } from '@/platform/system';
import { pending } from '../../../../test/pending';
import { world } from '../../../../test/world';
import { type ExpenditureLog, expenditureLogApi } from '../expenditureLogApi';
import { carryPayments, openPayments } from './journal';
import { processQueue } from './queue';
import { notificationAutoWriteTask } from './start';

const LOG = '/api/vehicle/v2/vehicle/2002/expenditure-log';
const JOURNAL = 'autoWriteTaskDataTemp';
const PAID = '신한카드 승인 62,000원 12/24 18:20 가온주유소';
const CANCELLED = '신한카드 승인취소 62,000원 12/24 18:20 가온주유소';

const receive = (text = PAID, app = 'com.card.example') => notificationAutoWriteTask({ app, text, time: Date.now() });
const keep = (values: Record<string, unknown>) =>
  Promise.all(Object.entries(values).map(([key, value]) => appStorage.setLocalStorageItem(key, value)));
const later = (minutes: number) => world.clock({ advanceSeconds: minutes * 60 });

async function log() {
  const { payload } = await expenditureLogApi.getExpenditureLogList({ vehicleId: 2002, page: 0, size: 50 });
  return payload.content;
}
const short = ({ amount, shopName, canceledDt }: ExpenditureLog) =>
  `${amount} ${shopName}${canceledDt ? ' cancelled' : ''}`;
const entries = async () => (await log()).map(short);
const requests = async () => (await world.calls()).length;

beforeEach(async () => {
  await world.start({ name: 'owner', now: '2026-12-24T18:21:00+09:00' });
  await world.signIn();
  await keep({ isNotificationAutoWriteON: true, mainCarVehicleId: '2002' });
});

test('a payment becomes one entry, and a push opens it', async () => {
  const refresh = jest.fn();
  const off = deviceEvents.on(customEvents.REFRESH_EXPENDITURE_LOG_DATA, refresh);
  // The card's app, its text message and the pay app tell of the same payment.
  await Promise.all([receive(), receive(), receive(`${PAID} 누적 900,000원`)]);
  await later(10);
  await receive();
  const [entry, ...more] = await log();
  expect(more).toEqual([]);
  expect(entry).toMatchObject({
    amount: 62_000,
    expenditureType: 'REFUEL',
    expenditureDate: '2026-12-24',
    shopName: '가온주유소',
    paymentType: '신한',
    isAutoRegister: true,
  });
  const [push, ...others] = await world.pushes();
  expect([others, refresh.mock.calls.length]).toEqual([[], 1]);
  const params = { id: entry?.id, type: 'UPDATE' };
  expect(targetOf(push?.url ?? '')).toEqual({ name: 'ExpenditureLogDetail', params });
  await later(1);
  await receive();
  expect(await entries()).toHaveLength(2);
  off();
});

test('a user who wants to be asked gets a filled form and no entry', async () => {
  await keep({ autoWriteType: 'CHECK' });
  await receive('신한카드 승인 62,000원 12/24 18:20 A&B?100%#주유소');
  expect(await entries()).toEqual([]);
  const [push] = await world.pushes();
  expect(push?.body).toBe('알림을 터치하여 지출 등록을 완료하세요.');
  expect(targetOf(push?.url ?? '')).toEqual({
    name: 'ExpenditureLogDetail',
    params: {
      type: 'CREATE',
      form: {
        amount: 62_000,
        expenditureType: 'REFUEL',
        expenditureDate: '2026-12-24',
        shopName: 'A&B?100%#주유소',
        memo: '',
        isMonthlyExpenditure: false,
        isAutoRegister: true,
        repairLogList: [],
        paymentType: '신한',
      },
    },
  });
});

test('a cancellation counts although it looks like its payment; a repeated payment notice does not', async () => {
  await receive();
  await receive(CANCELLED);
  await receive();
  expect(await entries()).toEqual(['62000 가온주유소 cancelled']);
});

const STANDS = '62000 가온주유소';
test.each([
  ['that two apps tell of counts once', `${CANCELLED} 누적 838,000원`, STANDS],
  ['counts too when one app names the shop differently', CANCELLED.replace('가온', '(주)가온'), STANDS],
  ['of another payment counts too', CANCELLED.replace('18:20', '18:21'), `${STANDS} cancelled`],
])('a cancellation %s', async (_what, other, earlier) => {
  await receive(PAID.replace('12/24', '12/17'));
  await receive();
  await Promise.all([receive(other), receive(CANCELLED)]);
  expect(await entries()).toEqual([`${STANDS} cancelled`, earlier]);
});

test('a cancellation whose answer was lost does not cancel a second, equal payment', async () => {
  await receive(PAID.replace('12/24', '12/17'));
  await receive();
  await world.next({ path: `${LOG}/cancel`, method: 'PATCH', drop: true, acts: true });
  await receive(CANCELLED);
  await processQueue();
  expect(await entries()).toEqual([`${STANDS} cancelled`, STANDS]);
});

test.each([
  ['the switch is off', { isNotificationAutoWriteON: false }, undefined],
  ['there is no car', { mainCarVehicleId: null }, undefined],
  ['it is the app’s own notice', {}, system.packageName],
])('nothing is sent when %s', async (_why, kept, app) => {
  await keep(kept);
  const before = await requests();
  await receive(PAID, app);
  expect(await requests()).toBe(before);
});

describe('a server that', () => {
  test('refuses an entry is not asked again, but may take the next one', async () => {
    await world.next({ path: LOG, method: 'POST', body: { success: false, payload: null } });
    await receive();
    await processQueue();
    expect([await entries(), await world.pushes()]).toEqual([[], []]);
    await receive();
    expect(await entries()).toEqual(['62000 가온주유소']);
  });

  test.each([{ status: 503 }, { status: 429 }, { drop: true }])(
    'fails for a while gets the payments later, in order: %j',
    async (failure) => {
      await world.next({ path: LOG, method: 'POST', times: 2, ...failure });
      await receive();
      await receive(CANCELLED);
      expect(await entries()).toEqual([]);
      await receive('삼성카드 승인 4,000원 12/24 18:21 주차');
      expect(await entries()).toEqual(['4000 주차', '62000 가온주유소 cancelled']);
    },
  );

  test('is out of reach gets the payment once it is back, also while the app stays open', async () => {
    await world.next({ path: LOG, method: 'POST', drop: true });
    await receive();
    expect(await entries()).toEqual([]);
    await Promise.all([...pendingRetries].map(({ again }) => again()));
    expect(await entries()).toEqual(['62000 가온주유소']);
  });

  test('fails to send the push still has the entry, once', async () => {
    await world.next({ path: '/api/vehicle/v2/driver/push', status: 500 });
    await receive();
    await receive();
    expect(await entries()).toEqual(['62000 가온주유소']);
  });
});

describe('after the app’s process has ended', () => {
  const data = {
    amount: 62_000,
    expenditureDate: '2026/12/24 18:20',
    expenditureType: 'REFUEL',
    paymentType: '신한',
    shopName: '가온주유소',
    isCancel: false,
  };
  const interrupted = (open: object) =>
    keep({ [JOURNAL]: [{ data, completedDate: '2026-12-24 18:21', open: { id: 1, vehicleId: 2002, ...open } }] });

  test.each([
    ['AUTO', ['62000 가온주유소']],
    ['CHECK', []],
  ])('a payment that has reached the server is not sent again: %s', async (autoWriteType, made) => {
    await keep({ autoWriteType });
    await receive();
    await interrupted({ autoWriteType, known: [] });
    await processQueue();
    expect(await entries()).toEqual(made);
    expect(new Set((await world.pushes()).map(({ url }) => url)).size).toBe(1);
    const asked = (await world.calls()).filter(({ method, path }) => method === 'POST' && path !== LOG);
    // Only the push about a new entry is sent again: the first one may have been lost.
    expect(asked).toHaveLength(autoWriteType === 'AUTO' ? 2 : 1);
  });

  test('a notice that the phone hands over again adds no second entry', async () => {
    const time = Date.now();
    await receive();
    await later(45);
    await notificationAutoWriteTask({ app: 'com.card.example', text: PAID, time });
    expect(await entries()).toHaveLength(1);
  });

  test('a payment that has not reached the server is sent, also when an equal one of the day is there', async () => {
    await receive();
    const known = (await log()).map(({ id }) => id);
    await interrupted({ autoWriteType: 'AUTO', known });
    await later(300);
    await processQueue();
    expect(await entries()).toHaveLength(2);
  });
});

test.each([
  ['minjun', ['62000 가온주유소']],
  ['seoyeon', []],
] as const)('a payment that an expired session has left is sent for its own user only: %s', async (next, made) => {
  await world.next({ path: LOG, method: 'POST', status: 401 });
  await receive();
  const handOn = await carryPayments();
  await endSession();
  await world.signIn(next);
  await handOn();
  await processQueue();
  expect(await openPayments()).toEqual([]);
  await world.signIn('minjun');
  expect(await entries()).toEqual(made);
});

test('a payment that is being sent during the sign-out leaves nothing behind for the next user', async () => {
  await world.next({ path: LOG, method: 'POST', hang: true });
  const handled = pending();
  void receive().then(() => handled.resolve());
  while (!(await world.calls()).some(({ method, path }) => method === 'POST' && path === LOG)) {
    await new Promise((done) => setTimeout(done, 5));
  }
  await endSession();
  await world.signIn('seoyeon');
  await world.release();
  await handled.promise;
  await processQueue();
  expect(await appStorage.getLocalStorageItem(JOURNAL)).toBeNull();
  expect(await world.pushes()).toEqual([]);
});
