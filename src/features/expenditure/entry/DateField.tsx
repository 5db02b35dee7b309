import { useRef } from 'react';
import {
  type CalendarDate,
  handleFormattedSelectedDate,
  handleFormattedSelectedServerDate,
  handleFormattedServerDateToFrontDate,
  today,
} from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVCalendar } from '@/design-system/KVCalendar';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import type { EntryFieldProps } from './fields';
import { InfoAlert } from './InfoAlert';
import { SectionItem } from './SectionItem';

export function DateField({ form, change, storedEntry }: EntryFieldProps) {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  const sheet = useRef<BottomSheetHandle>(null);
  const now = useToday();
  const day = handleFormattedServerDateToFrontDate(form.expenditureDate || now, now);
  const select = (date: CalendarDate) => change({ expenditureDate: handleFormattedSelectedServerDate(date) });
  return (
    <>
      <SectionItem label="지출일" buttonText={handleFormattedSelectedDate(day)} onButtonPress={openSheet} />
      <KVBottomSheet
        ref={sheet}
        visible={isVisible}
        type="accordion"
        canCloseBackdropPress
        onClose={closeSheet}
        backdropContent={
          storedEntry?.isMonthlyExpenditure && (
            <InfoAlert message="매월 지출로 등록된 내역은 같은 월 내에서만 수정할 수 있어요" />
          )
        }
      >
        <KVCalendar
          selectedDate={day}
          handleSelectedDate={select}
          onSelectedTodayDate={() => select(today())}
          onClose={() => sheet.current?.close()}
          isFutureDayDimmed
          // Only the day can be corrected here. The calendars of the amount and mileage keypads have all months.
          disablePrevMonth
          disableNextMonth
          disableSelectToday={
            storedEntry && !handleFormattedServerDateToFrontDate(storedEntry.expenditureDate, now).isCurrentMonth
          }
        />
      </KVBottomSheet>
    </>
  );
}
