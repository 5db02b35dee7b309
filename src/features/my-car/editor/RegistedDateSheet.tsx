import { useRef, useState } from 'react';
import { dateOf, today } from '@/core/calendarDate';
import { type BottomSheetHandle, KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVCalendar } from '@/design-system/KVCalendar';

type Props = { isVisible: boolean; onApply: (firstRegistedDate: Date) => void; onClose: () => void };

/** The day of the first registration. The day that was looked at last stays for the next opening. */
export function RegistedDateSheet({ isVisible, onApply, onClose }: Props) {
  const sheet = useRef<BottomSheetHandle>(null);
  const [date, setDate] = useState(today);
  return (
    <KVBottomSheet ref={sheet} visible={isVisible} type="accordion" canCloseBackdropPress onClose={onClose}>
      <KVCalendar
        selectedDate={date}
        handleSelectedDate={setDate}
        onSelectedTodayDate={() => setDate(today())}
        onClose={() => {
          onApply(dateOf(date).toDate());
          sheet.current?.close();
        }}
      />
    </KVBottomSheet>
  );
}
