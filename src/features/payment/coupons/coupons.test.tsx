import { act, fireEvent, screen } from '@testing-library/react-native';
import { lag } from '@/api/answers';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { paymentScreens } from '../screens';
import { formatCode } from './couponCode';
import { countdown } from './couponTimes';

const PREVIOUS_CODE = 'ABCD';
test.each([
  ['abcd', 'ABCD'],
  ['abcde', 'ABCD E'],
  ['abcdefgh12345678', 'ABCD EFGH 1234 5678'],
  ['abcdefgh123456789', 'ABCD EFGH 1234 5678'],
  // The last character of a group has been deleted.
  ['ABCD ', 'ABCD'],
  ['', ''],
  // With any other character, the previous code stays.
  ['ABCD-', PREVIOUS_CODE],
  ['ABCDㅁ', PREVIOUS_CODE],
])('"%s" in the code field becomes "%s"', (text, code) => {
  expect(formatCode(text, PREVIOUS_CODE)).toBe(code);
});

test.each([
  ['2026-12-23', '만료 5시간전'],
  ['2026-12-29', '만료 6일전'],
  ['2026-12-30', '만료 7일전'],
  ['2026-12-31', undefined],
  ['2026-12-22', undefined],
  // The last day may come with a time.
  ['2026-12-23T23:59:59', '만료 5시간전'],
  ['2026-12-22T23:59:59', undefined],
  ['', undefined],
])('a coupon that expires on %s shows: %s', (day, text) => {
  expect(countdown(day, new Date(2026, 11, 23, 19))).toBe(text);
});

const openScreen = createScreenOpener(paymentScreens, { as: 'sujin' });
const INVALID = '유효하지 않은 쿠폰번호입니다. 확인 후 다시 입력하세요';
const ACCEPTED = '쿠폰이 정상 등록되었어요.';
const type = (text: string) => act(async () => fireEvent.changeText(screen.getByLabelText('쿠폰번호'), text));
const register = async () => {
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '쿠폰등록' })));
  await waitForQueries();
};

test('a code is called invalid only if the server refuses it, not after a lost session or connection; an accepted code adds its coupon', async () => {
  await openScreen('GNBPaymentCouponList');
  await type('abcd1234');
  await register();
  expect(screen.getByText(INVALID)).toBeTruthy();
  expect(screen.queryByText(ACCEPTED)).toBeNull();
  await type('kavrin2026thanks');
  await world.next({ path: '/api/newcar/v1/coupon', status: 401 });
  await register();
  expect(screen.queryByText(INVALID)).toBeNull();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '확인' })));

  // The server registers the code, but its answer is lost.
  await world.next({ path: '/api/newcar/v1/coupon', method: 'POST', drop: true, acts: true });
  await register();
  expect(screen.getByText('오류가 발생했어요')).toBeTruthy();
  expect(screen.queryByText(INVALID)).toBeNull();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '확인' })));
  await register();
  expect(screen.getByText(ACCEPTED)).toBeTruthy();
  expect(screen.getByText('연말 감사 쿠폰')).toBeTruthy();
});

test('after an accepted code the coupons load once', async () => {
  await openScreen('GNBPaymentCouponList');
  const loads = async () => (await world.calls()).filter(({ path }) => /\/v1\/coupon\/\d/.test(path)).length;
  const loadsBefore = await loads();
  await type('kavrin2026thanks');
  await register();
  expect(screen.getByText('연말 감사 쿠폰')).toBeTruthy();
  expect((await loads()) - loadsBefore).toBe(1);
});

test('where reads lag, the list does not show again without the coupon that was just accepted', async () => {
  jest.replaceProperty(lag, 'longest', 6000);
  await openScreen('GNBPaymentCouponList');
  await world.lag({ ms: 300 });
  await type('kavrin2026thanks');
  await register();
  expect(screen.getByText(ACCEPTED)).toBeTruthy();
  expect(screen.getByText('연말 감사 쿠폰')).toBeTruthy();
});
