import { fireEvent, render, screen } from '@testing-library/react-native';
import type { CalendarDate } from '@/core/calendarDate';
import { KVCalendar, type KVCalendarProps } from './KVCalendar';

jest.useFakeTimers({ now: new Date(2026, 2, 15, 10, 30) });

/** `month`: from 0 to 11. */
const date = (year: number, month: number, day: number): CalendarDate => ({
  year,
  month,
  day,
  dayOfWeek: '',
  isCurrentDay: false,
  isCurrentMonth: true,
});
const callbacks = { handleSelectedDate: jest.fn(), onSelectedTodayDate: jest.fn(), onClose: jest.fn() };
const calendar = (props: Partial<KVCalendarProps>) => (
  <KVCalendar selectedDate={date(2026, 2, 3)} {...callbacks} {...(props as object)} />
);
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));

beforeEach(() => jest.clearAllMocks());

test.each<[string, Partial<KVCalendarProps>, '이전 달' | '다음 달', string]>([
  ['goes back', {}, '이전 달', '2026년 02월'],
  ['goes on', {}, '다음 달', '2026년 04월'],
  ['goes on into the next year', { selectedDate: date(2025, 11, 31) }, '다음 달', '2026년 01월'],
  ['stays with disableNextMonth', { disableNextMonth: true }, '다음 달', '2026년 03월'],
  ['stays with disablePrevMonth', { disablePrevMonth: true }, '이전 달', '2026년 03월'],
  ["goes no further than today's month", { isFutureDayDimmed: true }, '다음 달', '2026년 03월'],
  ['stays at the first selectable month', { selectableMinDate: date(2026, 2, 2) }, '이전 달', '2026년 03월'],
  ['goes back to the first selectable month', { selectableMinDate: date(2026, 1, 27) }, '이전 달', '2026년 02월'],
])('the shown month %s', (_, props, arrow, title) => {
  render(calendar(props));
  press(arrow);
  expect(screen.getByText(title)).toBeTruthy();
});

test('a new `selectedDate` object turns the calendar back to its month, another render with the same one does not', () => {
  const selectedDate = date(2026, 2, 3);
  render(calendar({ selectedDate }));
  press('다음 달');
  screen.rerender(calendar({ selectedDate }));
  expect(screen.getByText('2026년 04월')).toBeTruthy();
  screen.rerender(calendar({ selectedDate: { ...selectedDate } }));
  expect(screen.getByText('2026년 03월')).toBeTruthy();
});

test('"오늘" turns the calendar back to today, also if the screen then keeps the same `selectedDate` object', () => {
  render(calendar({ selectedDate: date(2026, 2, 15) }));
  press('다음 달');
  fireEvent.press(screen.getByText('오늘'));
  expect(screen.getByText('2026년 03월')).toBeTruthy();
});

test('only selectable days of the shown month take a tap', () => {
  render(calendar({ isFutureDayDimmed: true, selectableMinDate: date(2026, 2, 2) }));
  for (const label of ['3월 1일 일요일', '3월 16일 월요일']) press(label);
  expect(callbacks.handleSelectedDate).not.toHaveBeenCalled();
  for (const label of ['3월 2일 월요일', '3월 15일 일요일, 오늘']) press(label);
  expect(callbacks.handleSelectedDate.mock.calls.map(([{ day }]) => day)).toEqual([2, 15]);
  expect(screen.getByLabelText('3월 3일 화요일')).toBeSelected();
  // The days of the neighbouring months have no numbers, or 1 to 4 would stand there twice.
  expect(screen.getAllByText('1')).toHaveLength(1);
});

test('"오늘" only calls back, with the day selected so far; "적용하기" closes the calendar', () => {
  const selectedDate = date(2026, 2, 3);
  render(calendar({ selectedDate }));
  // The first "오늘" stands in today's cell.
  const [, button] = screen.getAllByText('오늘');
  if (button) fireEvent.press(button);
  expect(callbacks.onSelectedTodayDate).toHaveBeenCalledWith(selectedDate);
  expect(callbacks.onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('적용하기'));
  expect(callbacks.onClose).toHaveBeenCalledTimes(1);
});

test('a period shows its first and last day in place of the "오늘" button', () => {
  render(calendar({ type: 'period', periodDate: [date(2026, 2, 3), date(2026, 11, 31)] }));
  expect(screen.getByText('2026.3.3 ~ 2026.12.31')).toBeTruthy();
  expect(screen.getAllByText('오늘')).toHaveLength(1);
});
