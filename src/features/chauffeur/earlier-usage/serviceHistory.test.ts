import { screen } from '@testing-library/react-native';
import type { ServiceHistoryRecord } from '@/api/rest/payment.types';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { chauffeurScreens } from '../screens';
import { ridesOf, sectionsOf } from './serviceHistory';

const records = (...parts: Partial<ServiceHistoryRecord>[]) => parts as ServiceHistoryRecord[];

test('the newest ride comes first', () => {
  expect(ridesOf(records({ order_id: 7 }, { order_id: 12 }, { order_id: 9 })).map((ride) => ride.order_id)).toEqual([
    12, 9, 7,
  ]);
  // The server may send the numbers as texts, or leave some out.
  const rides = records({ order_id: '9' }, { call_id: 'a' }, { order_id: '12' }, { call_id: 'b' }, { order_id: 10 });
  expect(ridesOf(rides).map(({ order_id, call_id }) => order_id ?? call_id)).toEqual(['12', 10, '9', 'a', 'b']);
  expect(ridesOf(null)).toEqual([]);
});

test.each([
  [12_345, 12.3],
  [1250, 1.3],
  [1249, 1.2],
  [49, 0],
  [null, null],
  [1_234_567, 1234.6],
])('%j metres are %j km', (distance, km) => expect(ridesOf(records({ distance }))[0]?.distance).toBe(km));

test.each([
  ['[신한]', '신한카드'],
  ['[삭제된 카드]', '삭제된 카드'],
])('the card %s is shown as %s', (pay_id, text) => expect(ridesOf(records({ pay_id }))[0]?.pay_id).toBe(text));

test.each([
  [18_000, 2000, '20,000원'],
  // The coupon has paid for the whole ride.
  [0, 20_000, '20,000원'],
  [null, 2000, '-'],
])('%j won after a coupon of %j are a fare of %s', async (pay_amt, coupon_amt, fare) => {
  const [history] = ridesOf(records({ status_code: '완료', pay_id: '[신한]', pay_amt, coupon_amt }));
  await createScreenOpener(chauffeurScreens)('GNBUsageHistoryDetail', { history: history as never });
  // The first amount is the fare, the second one what the card has paid.
  expect(screen.getAllByText(/^(-|[\d,]+원)$/)[0]).toHaveTextContent(fare);
});

test('a ride has the sections that fit its status, or all of them if the status is unknown', () => {
  expect(sectionsOf('운행중')).toEqual(['DRIVING_INFO']);
  expect(sectionsOf('완료')).toEqual(['DRIVING_INFO', 'FEE_INFO', 'PAY_INFO']);
  expect(sectionsOf('취소')).toEqual(['DRIVING_INFO', 'CANCEL_REASON']);
  expect(sectionsOf('보류')).toEqual(['DRIVING_INFO', 'FEE_INFO', 'PAY_INFO', 'CANCEL_REASON']);
});
