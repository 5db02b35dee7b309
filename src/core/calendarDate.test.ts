import {
  formatServerDate,
  handleFormattedSelectedDate,
  handleFormattedSelectedServerDate,
  handleFormattedServerDateToFrontDate,
  today,
} from './calendarDate';
import { arrayToDate } from './date';

const setDay = (text: string) => jest.useFakeTimers().setSystemTime(new Date(`${text}T23:59:30`));

afterEach(() => jest.useRealTimers());

test('today changes at midnight while the app runs', () => {
  setDay('2024-03-05');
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
])('on 5 March 2024, %s is labelled %s or %s', (date, label, labelInParentheses, isCurrentDay, isCurrentMonth) => {
  setDay('2024-03-05');
  expect(formatServerDate(date)).toMatchObject({ dayOfWeek: label, isCurrentDay, isCurrentMonth });
  expect(handleFormattedServerDateToFrontDate(date).dayOfWeek).toBe(labelInParentheses);
});

test('a day is written as "24. 03. 05 (화)" for the user and as "2024-03-05" for the back ends', () => {
  setDay('2024-12-31');
  const calendarDate = formatServerDate('2024-03-05');
  expect(handleFormattedSelectedDate(calendarDate)).toBe('24. 03. 05 (화)');
  expect(handleFormattedSelectedDate(today())).toBe('24. 12. 31 (오늘)');
  expect(handleFormattedSelectedServerDate(calendarDate)).toBe('2024-03-05');
});

test('a server’s date-time as a list of numbers is in the phone’s time zone; only the seconds may be missing', () => {
  expect(arrayToDate([2024, 3, 5, 14, 30])).toEqual(new Date('2024-03-05T14:30:00'));
  expect(arrayToDate([2024, 3, 5, 14, 30, 9])).toEqual(new Date('2024-03-05T14:30:09'));
  expect(arrayToDate([2024, 3]).getTime()).toBeNaN();
});
