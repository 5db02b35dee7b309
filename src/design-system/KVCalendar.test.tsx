import { fireEvent, render, screen } from '@testing-library/react-native';
import type { CalendarDate } from '@/core/calendarDate';
import { KVCalendar, type KVCalendarProps } from './KVCalendar';

jest.useFakeTimers({ now: new Date(2026, 2, 15, 10, 30) });

const date = (year: number, month: number, day: number): CalendarDate => ({
  year,
  month,
  day,
  dayOfWeek: '',
  isCurrentDay: false,
  isCurrentMonth: true,
});
const calls = { handleSelectedDate: jest.fn(), onSelectedTodayDate: jest.fn(), onClose: jest.fn() };
const calendar = (props: Partial<KVCalendarProps>) => (
  <KVCalendar selectedDate={date(2026, 2, 3)} {...calls} {...(props as object)} />
);
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));

beforeEach(() => jest.clearAllMocks());

test.each<[string, Partial<KVCalendarProps>, '이전 달' | '다음 달', string]>([
  ['back', {}, '이전 달', '2026년 02월'],
  ['on', {}, '다음 달', '2026년 04월'],
  ['over the new year', { selectedDate: date(2025, 11, 31) }, '다음 달', '2026년 01월'],
  ['not on', { disableNextMonth: true }, '다음 달', '2026년 03월'],
  ['not back', { disablePrevMonth: true }, '이전 달', '2026년 03월'],
  ["not past today's month", { isFutureDayDimmed: true }, '다음 달', '2026년 03월'],
  ['not before the first allowed month', { selectableMinDate: date(2026, 2, 2) }, '이전 달', '2026년 03월'],
  ['back to the first allowed month', { selectableMinDate: date(2026, 1, 27) }, '이전 달', '2026년 02월'],
])('the month moves %s', (_, props, arrow, title) => {
  render(calendar(props));
  press(arrow);
  expect(screen.getByText(title)).toBeTruthy();
});

test('a new record of the selected day brings its month back, a new look at the same record does not', () => {
  const selectedDate = date(2026, 2, 3);
  render(calendar({ selectedDate }));
  press('다음 달');
  screen.rerender(calendar({ selectedDate }));
  expect(screen.getByText('2026년 04월')).toBeTruthy();
  screen.rerender(calendar({ selectedDate: { ...selectedDate } }));
  expect(screen.getByText('2026년 03월')).toBeTruthy();
});

test('only days of the month that may be chosen take a tap; the calendar selects nothing by itself', () => {
  render(calendar({ isFutureDayDimmed: true, selectableMinDate: date(2026, 2, 2) }));
  for (const label of ['3월 1일 일요일', '3월 16일 월요일']) press(label);
  expect(calls.handleSelectedDate).not.toHaveBeenCalled();
  for (const label of ['3월 2일 월요일', '3월 15일 일요일, 오늘']) press(label);
  expect(calls.handleSelectedDate.mock.calls.map(([{ day }]) => day)).toEqual([2, 15]);
  expect(screen.getByLabelText('3월 3일 화요일')).toBeSelected();
  // The days of the neighbouring months have no numbers, or 1 to 4 would stand there twice.
  expect(screen.getAllByText('1')).toHaveLength(1);
});

/** Today's cell says "오늘" too. */
test('"오늘" hands over the current selection, "적용하기" closes', () => {
  const selectedDate = date(2026, 2, 3);
  render(calendar({ selectedDate }));
  const [, button] = screen.getAllByText('오늘');
  if (button) fireEvent.press(button);
  expect(calls.onSelectedTodayDate).toHaveBeenCalledWith(selectedDate);
  expect(calls.onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('적용하기'));
  expect(calls.onClose).toHaveBeenCalledTimes(1);
});

test('a period shows its ends in place of "오늘"', () => {
  render(calendar({ type: 'period', periodDate: [date(2026, 2, 3), date(2026, 11, 31)] }));
  expect(screen.getByText('2026.3.3 ~ 2026.12.31')).toBeTruthy();
  expect(screen.getAllByText('오늘')).toHaveLength(1);
});
