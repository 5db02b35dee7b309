import { type CalendarDate, weekdays } from '@/core/calendarDate';

export type CalendarWeek = { dates: CalendarDate[] };
export type SelectableDays = { isFutureDayDimmed?: boolean; selectableMinDate?: CalendarDate };
type Day = Pick<CalendarDate, 'year' | 'month' | 'day'>;

const startOf = ({ year, month, day }: Day) => new Date(year, month, day);
export const isSameDay = (a: Day, b: Day) => +startOf(a) === +startOf(b);

/**
 * The month's weeks, from the Sunday on or before the 1st, with days of the neighbouring months. `today` is the day's
 * first moment.
 */
export function weeksOf(year: number, month: number, today: Date): CalendarWeek[] {
  const firstWeekday = new Date(year, month, 1).getDay();
  const dayCount = new Date(year, month + 1, 0).getDate();
  return Array.from({ length: Math.ceil((firstWeekday + dayCount) / 7) }, (_, week) => ({
    dates: weekdays.map((dayOfWeek, weekday) => {
      const date = new Date(year, month, 1 - firstWeekday + 7 * week + weekday);
      return {
        day: date.getDate(),
        month: date.getMonth(),
        year: date.getFullYear(),
        dayOfWeek,
        // Here the current month is the one that the calendar shows.
        isCurrentMonth: date.getMonth() === month,
        isCurrentDay: date.getTime() === today.getTime(),
      };
    }),
  }));
}

export const isSelectable = (day: Day, today: Date, { isFutureDayDimmed, selectableMinDate }: SelectableDays) =>
  !(isFutureDayDimmed && startOf(day) > today) && !(selectableMinDate && startOf(day) < startOf(selectableMinDate));
