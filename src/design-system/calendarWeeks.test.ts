import type { CalendarDate } from '@/core/calendarDate';
import { isSelectable, weeksOf } from './calendarWeeks';

const today = new Date(2026, 2, 15);

test.each([
  ['a February that fills its weeks', 2026, 1, 4, '1 Feb', '28 Feb'],
  ['a month that begins on a Saturday', 2026, 7, 6, '26 Jul', '5 Sept'],
  ['December with days of January', 2026, 11, 5, '29 Nov', '2 Jan'],
  ['a leap February', 2028, 1, 5, '30 Jan', '4 Mar'],
])('the weeks of %s', (_, year, month, rows, firstDay, lastDay) => {
  const weeks = weeksOf(year, month, today);
  const dates = weeks.flatMap((week) => week.dates);
  const dayText = (date?: CalendarDate) =>
    date && new Date(date.year, date.month, date.day).toLocaleDateString('en-GB', { day: 'numeric', month: 'short' });
  expect(weeks).toHaveLength(rows);
  expect([dayText(dates[0]), dayText(dates.at(-1))]).toEqual([firstDay, lastDay]);
  expect(dates.filter((date) => date.isCurrentMonth)).toHaveLength(new Date(year, month + 1, 0).getDate());
  expect(weeks.every((week) => week.dates.map((date) => date.dayOfWeek).join('') === '일월화수목금토')).toBe(true);
});

test('in its month, only today is marked as the current day', () => {
  const marked = weeksOf(2026, 2, today).flatMap((week) => week.dates.filter((date) => date.isCurrentDay));
  expect(marked).toEqual([
    { year: 2026, month: 2, day: 15, dayOfWeek: '일', isCurrentDay: true, isCurrentMonth: true },
  ]);
});

const day = (year: number, month: number, date: number) => ({
  year,
  month,
  day: date,
  dayOfWeek: '',
  isCurrentDay: false,
  isCurrentMonth: true,
});
const fromMarch10th = { selectableMinDate: day(2026, 2, 10) };

test.each([
  ['today', true, day(2026, 2, 15), { isFutureDayDimmed: true }],
  ['tomorrow', false, day(2026, 2, 16), { isFutureDayDimmed: true }],
  ['a day of next year', false, day(2027, 0, 1), { isFutureDayDimmed: true }],
  ['tomorrow without a limit', true, day(2026, 2, 16), {}],
  ['the first selectable day', true, day(2026, 2, 10), fromMarch10th],
  ['the day before the first selectable one', false, day(2026, 2, 9), fromMarch10th],
  ['a day of the month before', false, day(2026, 1, 28), fromMarch10th],
])('%s is selectable: %s', (_, expected, date, limits) => {
  expect(isSelectable(date, today, limits)).toBe(expected);
});
