import { dayjs } from './date';

test('dates are written in Korean, and a missing date as "-"', () => {
  expect([dayjs('2026-12-23').format('MMMM D일 dddd'), dayjs(null).format('YY. MM. DD')]).toEqual([
    '12월 23일 수요일',
    '-',
  ]);
});
