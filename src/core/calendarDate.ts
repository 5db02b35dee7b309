import { useMemo } from 'react';
import { now, useToday } from './clock';
import { dayjs } from './date';

/** A day, as calendars and date fields hold it. */
export type CalendarDate = {
  /** 1 to 31. */
  day: number;
  /** 0 to 11. */
  month: number;
  year: number;
  /**
   * The weekday, such as "화". `formatServerDate` writes "오늘" for today, `handleFormattedServerDateToFrontDate` also puts
   * both into parentheses.
   */
  dayOfWeek: string;
  /** Whether the day was today when this object was made. */
  isCurrentDay: boolean;
  isCurrentMonth: boolean;
};

type Day = string | Date;

/** The headings of the calendar's columns. */
export const weekdays = ['일', '월', '화', '수', '목', '금', '토'];

const toCalendarDate = (
  day: Day,
  currentTime: Date,
  label: (weekday: string, isToday: boolean) => string,
): CalendarDate => {
  const date = dayjs(day);
  const isCurrentDay = date.isSame(currentTime, 'day');
  return {
    day: date.date(),
    month: date.month(),
    year: date.year(),
    dayOfWeek: label(date.format('ddd'), isCurrentDay),
    isCurrentDay,
    isCurrentMonth: date.isSame(currentTime, 'month'),
  };
};

const inParentheses = (weekday: string, isToday: boolean) => `(${isToday ? '오늘' : weekday})`;

/** Today, for code outside components. */
export const today = (currentTime = now()) => toCalendarDate(currentTime, currentTime, (weekday) => weekday);

/** Today, for components and hooks: the same object until the day is over. */
export function useTodayDate() {
  const day = useToday();
  return useMemo(() => today(day), [day]);
}

/** The date with "(화)" or "(오늘)" as `dayOfWeek`. Components pass their `useToday()` as `currentTime`. */
export const handleFormattedServerDateToFrontDate = (day: Day, currentTime = now()) =>
  toCalendarDate(day, currentTime, inParentheses);

/** The date with "화" or "오늘" as `dayOfWeek`. */
export const formatServerDate = (day: Day, currentTime = now()) =>
  toCalendarDate(day, currentTime, (weekday, isToday) => (isToday ? '오늘' : weekday));

/** The beginning of the day, as an object of the date library. */
export const toDayjs = ({ year, month, day }: CalendarDate) => dayjs(new Date(year, month, day));

/** "24. 03. 05 (화)", or "24. 03. 05 (오늘)" if `isCurrentDay` is true. */
export const handleFormattedSelectedDate = (selected: CalendarDate) => {
  const date = toDayjs(selected);
  return `${date.format('YY. MM. DD')} ${inParentheses(date.format('ddd'), selected.isCurrentDay)}`;
};

/** "2024-03-05", for the back ends. */
export const handleFormattedSelectedServerDate = (selected: CalendarDate) => toDayjs(selected).format('YYYY-MM-DD');
