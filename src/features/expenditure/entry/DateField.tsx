import {
  type CalendarDate,
  handleFormattedSelectedDate,
  handleFormattedSelectedServerDate,
  handleFormattedServerDateToFrontDate,
  today,
} from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { DaySheet } from '@/features/car-manage/shared';
import type { EntryFieldProps } from './fields';
import { SectionItem } from './SectionItem';

export function DateField({ form, change, storedEntry }: EntryFieldProps) {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  const now = useToday();
  const day = handleFormattedServerDateToFrontDate(form.expenditureDate || now, now);
  const select = (date: CalendarDate) => change({ expenditureDate: handleFormattedSelectedServerDate(date) });
  return (
    <>
      <SectionItem label="지출일" buttonText={handleFormattedSelectedDate(day)} onButtonPress={openSheet} />
      <DaySheet
        visible={isVisible}
        onClose={closeSheet}
        selectedDate={day}
        handleSelectedDate={select}
        onSelectedTodayDate={() => select(today())}
        isMonthlyExpense={storedEntry?.isMonthlyExpenditure}
        // Only the day can be corrected here. The calendars of the amount and mileage keypads have all months, except for
        // a monthly entry.
        staysInMonth
        disableSelectToday={
          storedEntry && !handleFormattedServerDateToFrontDate(storedEntry.expenditureDate, now).isCurrentMonth
        }
      />
    </>
  );
}
