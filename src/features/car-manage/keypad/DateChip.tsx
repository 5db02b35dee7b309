import type { CalendarDate } from '@/core/calendarDate';
import { DownArrowChip } from '@/design-system/DownArrowChip';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { DaySheet } from './DaySheet';

export type DateChipProps = {
  title: string;
  selectedDate: CalendarDate;
  /** Called when the user taps a day. */
  onHandleSelectedDate: (date: CalendarDate) => void;
  /** Called by the calendar's button "오늘", in place of `onHandleSelectedDate`. */
  onSelectTodayDate: () => void;
  /** The day is that of an expense which is repeated every month. */
  isMonthlyExpense?: boolean;
};

/** A chip with the selected day. It opens a calendar, in which future days cannot be chosen. */
export function DateChip({ title, selectedDate, isMonthlyExpense, ...handlers }: DateChipProps) {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  return (
    <>
      <DownArrowChip b5 weight="600" title={title} onPress={openSheet} />
      <DaySheet
        visible={isVisible}
        onClose={closeSheet}
        selectedDate={selectedDate}
        handleSelectedDate={handlers.onHandleSelectedDate}
        onSelectedTodayDate={handlers.onSelectTodayDate}
        isMonthlyExpense={isMonthlyExpense}
        disableSelectToday={isMonthlyExpense && !selectedDate.isCurrentMonth}
      />
    </>
  );
}
