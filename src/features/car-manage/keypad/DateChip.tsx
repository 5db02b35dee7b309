import { useRef } from 'react';
import type { CalendarDate } from '@/core/calendarDate';
import { DownArrowChip } from '@/design-system/DownArrowChip';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVCalendar } from '@/design-system/KVCalendar';
import { useBottomSheet } from '@/design-system/useBottomSheet';

type Props = {
  title: string;
  selectedDate: CalendarDate;
  /** Called when the user taps a day. */
  onHandleSelectedDate: (date: CalendarDate) => void;
  /** Called by the calendar's button "오늘", in place of `onHandleSelectedDate`. */
  onSelectTodayDate: () => void;
};

/** A chip with the selected day. It opens a calendar, in which future days cannot be chosen. */
export function DateChip({ title, selectedDate, onHandleSelectedDate, onSelectTodayDate }: Props) {
  const { isVisible, openSheet, closeSheet } = useBottomSheet();
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <>
      <DownArrowChip b5 weight="600" title={title} onPress={openSheet} />
      <KVBottomSheet ref={sheet} visible={isVisible} type="accordion" canCloseBackdropPress onClose={closeSheet}>
        <KVCalendar
          selectedDate={selectedDate}
          handleSelectedDate={onHandleSelectedDate}
          onSelectedTodayDate={onSelectTodayDate}
          onClose={() => sheet.current?.close()}
          isFutureDayDimmed
        />
      </KVBottomSheet>
    </>
  );
}
