import { getBarChartHeight, monthlyBars, monthlySummary, shortWon } from './monthlyBars';

/** On the 31st, because the month before has no such day. */
const now = new Date('2027-03-31T23:00:00+09:00');
const month = (date: string, amount: number) => ({ date, amount });

test.each([
  ['this month alone stands beside the one before', [month('2027-03', 52_000)], [0, 52_000]],
  ['months without costs are shown too', [month('2026-10', 9000), month('2027-03', 100)], [9000, 0, 0, 0, 0, 100]],
  ['six months at most', [month('2026-07', 9000), month('2027-02', 100)], [0, 0, 0, 0, 100, 0]],
  ['an earlier month alone leads up to this one', [month('2027-01', 7000)], [7000, 0, 0]],
])('bars of the monthly costs: %s', (_, list, amounts) =>
  expect(monthlyBars(list, now).map(({ amount }) => amount)).toEqual(amounts),
);

test.each([
  [[month('2027-02', 1), month('2027-03', 1)], 125_000, '한달 평균 13만원 정도 써요'],
  // Below 10,000 won the text has no unit.
  [[month('2027-02', 1), month('2027-03', 1)], 9500, '한달 평균 9,500 정도 써요'],
  [[month('2027-02', 1), month('2027-03', 1)], 9533.333333, '한달 평균 9,533 정도 써요'],
  [[month('2027-03', 1)], 9500, '전 달 지출 기록하고 평균 유지비 확인해 보세요'],
  [[month('2027-01', 1), month('2027-02', 1)], 9500, '이번 달 지출을 기록해 보세요'],
])('monthly costs of %j, on average %i won, are summed up as %s', (list, average, text) =>
  expect(monthlySummary(list, average, now).text).toBe(text),
);

test('bars reach from 4 to 120 points, also where nothing was spent', () => {
  expect([0, 50, 100].map((currentData) => getBarChartHeight({ maxData: 100, minData: 0, currentData }))).toEqual([
    4, 62, 120,
  ]);
  expect(getBarChartHeight({ maxData: 0, minData: 0, currentData: 0 })).toBe(4);
});

test('amounts from 10,000 won are rounded to 만', () =>
  expect([9999, 14_999, 15_000].map(shortWon)).toEqual(['9,999', '1만', '2만']));
