import { useMemo } from 'react';
import { now, useToday } from './clock';
import { dayjs } from './date';

/** One day as the calendars and date fields hold it. */
export type CalendarDate = {
  /** 1 to 31. */
  day: number;
  /** 0 to 11. */
  month: number;
  year: number;
  /** Text shown beside the date; whoever makes the record chooses its form. */
  dayOfWeek: string;
  /** Both as of the moment when the record was made. */
  isCurrentDay: boolean;
  isCurrentMonth: boolean;
};

type Day = string | Date;

/** Heads of the month calendar's columns. */
export const weekdays = ['일', '월', '화', '수', '목', '금', '토'];

const calendarDate = (day: Day, at: Date, label: (weekday: string, isToday: boolean) => string): CalendarDate => {
  const date = dayjs(day);
  const isCurrentDay = date.isSame(at, 'day');
  return {
    day: date.date(),
    month: date.month(),
    year: date.year(),
    dayOfWeek: label(date.format('ddd'), isCurrentDay),
    isCurrentDay,
    isCurrentMonth: date.isSame(at, 'month'),
  };
};

const inParentheses = (weekday: string, isToday: boolean) => `(${isToday ? '오늘' : weekday})`;

/** For code that does not draw. */
export const today = (at = now()) => calendarDate(at, at, (weekday) => weekday);

/** For components and hooks: the same record until the day is over. */
export function useTodayDate() {
  const day = useToday();
  return useMemo(() => today(day), [day]);
}

/** Labelled "(월)", or "(오늘)". What draws hands in its `useToday()`. */
export const handleFormattedServerDateToFrontDate = (day: Day, at = now()) => calendarDate(day, at, inParentheses);

/** Labelled "월", or "오늘". */
export const formatServerDate = (day: Day, at = now()) =>
  calendarDate(day, at, (weekday, isToday) => (isToday ? '오늘' : weekday));

/** The day's beginning. */
export const dateOf = ({ year, month, day }: CalendarDate) => dayjs(new Date(year, month, day));

/** "24. 03. 05 (화)"; the record's own flag decides on "(오늘)". */
export const handleFormattedSelectedDate = (selected: CalendarDate) => {
  const date = dateOf(selected);
  return `${date.format('YY. MM. DD')} ${inParentheses(date.format('ddd'), selected.isCurrentDay)}`;
};

/** "2024-03-05", as the back ends take it. */
export const handleFormattedSelectedServerDate = (selected: CalendarDate) => dateOf(selected).format('YYYY-MM-DD');
