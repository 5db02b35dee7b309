import { useRef } from 'react';
import type { CalendarDate } from '@/core/calendarDate';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVCalendar } from '@/design-system/KVCalendar';
import { InfoAlert } from './InfoAlert';

type Props = {
  visible: boolean;
  onClose: () => void;
  selectedDate: CalendarDate;
  handleSelectedDate: (date: CalendarDate) => void;
  onSelectedTodayDate: () => void;
  disableSelectToday?: boolean;
  /** The other months cannot be opened. */
  staysInMonth?: boolean;
  /** The server repeats the expense every month: its day stays in its month, whichever calendar changes it. */
  isMonthlyExpense?: boolean;
};

/** The calendar of a reading or an expense. Future days cannot be chosen. */
export function DaySheet({ visible, onClose, isMonthlyExpense, staysInMonth = isMonthlyExpense, ...calendar }: Props) {
  const sheet = useRef<BottomSheetHandle>(null);
  return (
    <KVBottomSheet
      ref={sheet}
      label="날짜 선택"
      visible={visible}
      type="accordion"
      canCloseBackdropPress
      onClose={onClose}
      backdropContent={
        isMonthlyExpense && <InfoAlert message="매월 지출로 등록된 내역은 같은 월 내에서만 수정할 수 있어요" />
      }
    >
      <KVCalendar
        {...calendar}
        onClose={() => sheet.current?.close()}
        isFutureDayDimmed
        disablePrevMonth={staysInMonth}
        disableNextMonth={staysInMonth}
      />
    </KVBottomSheet>
  );
}
