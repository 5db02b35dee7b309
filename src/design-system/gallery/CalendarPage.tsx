import { useState } from 'react';
import { View } from 'react-native';
import { type CalendarDate, today, useTodayDate } from '@/core/calendarDate';
import { KVCalendar, type KVCalendarProps } from '../KVCalendar';
import { KVText } from '../KVText';
import { Sample } from './Sample';

function Calendar({ title, ...limits }: { title: string } & Partial<Omit<KVCalendarProps, 'type'>>) {
  const [selected, setSelected] = useState<CalendarDate>(today);
  const [applied, setApplied] = useState('');
  return (
    <View style={{ marginHorizontal: -20 }}>
      <KVText weight="700" style={{ marginHorizontal: 20 }}>
        {title} {applied}
      </KVText>
      <KVCalendar
        {...limits}
        selectedDate={selected}
        handleSelectedDate={setSelected}
        onSelectedTodayDate={() => setSelected(today())}
        onClose={() => setApplied(`${selected.month + 1}/${selected.day}`)}
      />
    </View>
  );
}

export default function CalendarPage() {
  const date = useTodayDate();
  return (
    <View style={{ gap: 32 }}>
      <Sample name="KVCalendar">
        <Calendar title="자유롭게" />
        <Calendar title="오늘까지" isFutureDayDimmed />
        <Calendar title="오늘부터" selectableMinDate={date} disableSelectToday />
        <View style={{ marginHorizontal: -20 }}>
          <KVCalendar
            type="period"
            periodDate={[date, { ...date, year: date.year + 1 }]}
            selectedDate={date}
            handleSelectedDate={() => {}}
            onClose={() => {}}
          />
        </View>
      </Sample>
    </View>
  );
}
