import {
  formatServerDate,
  handleFormattedSelectedDate,
  handleFormattedSelectedServerDate,
  handleFormattedServerDateToFrontDate,
  today,
} from './calendarDate';
import { arrayToDate } from './date';

const at = (text: string) => jest.useFakeTimers().setSystemTime(new Date(`${text}T23:59:30`));

afterEach(() => jest.useRealTimers());

test('today changes at midnight while the app runs', () => {
  at('2024-03-05');
  expect(today()).toEqual({
    day: 5,
    month: 2,
    year: 2024,
    dayOfWeek: '화',
    isCurrentDay: true,
    isCurrentMonth: true,
  });
  jest.advanceTimersByTime(60_000);
  expect(today()).toMatchObject({ day: 6, dayOfWeek: '수' });
});

test.each([
  ['2024-03-05', '오늘', '(오늘)', true, true],
  ['2024-03-04', '월', '(월)', false, true],
  ['2023-03-05', '일', '(일)', false, false],
])('on 5 March 2024, %s is labelled %s or %s', (date, plain, inParentheses, isCurrentDay, isCurrentMonth) => {
  at('2024-03-05');
  expect(formatServerDate(date)).toMatchObject({ dayOfWeek: plain, isCurrentDay, isCurrentMonth });
  expect(handleFormattedServerDateToFrontDate(date).dayOfWeek).toBe(inParentheses);
});

test('a chosen day is written in one form for the user and in another for the back ends', () => {
  at('2024-12-31');
  const chosen = formatServerDate('2024-03-05');
  expect(handleFormattedSelectedDate(chosen)).toBe('24. 03. 05 (화)');
  expect(handleFormattedSelectedDate(today())).toBe('24. 12. 31 (오늘)');
  expect(handleFormattedSelectedServerDate(chosen)).toBe('2024-03-05');
});

test('a server’s date-time in parts is read in the phone’s time zone; without all its parts it is invalid', () => {
  expect(arrayToDate([2024, 3, 5, 14, 30])).toEqual(new Date('2024-03-05T14:30:00'));
  expect(arrayToDate([2024, 3, 5, 14, 30, 9])).toEqual(new Date('2024-03-05T14:30:09'));
  expect(arrayToDate([2024, 3]).getTime()).toBeNaN();
});
