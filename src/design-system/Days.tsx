import { View } from 'react-native';
import type { CalendarDate } from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { type CalendarWeek, isSameDay, isSelectable, type SelectableDays } from './calendarWeeks';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { RowView } from './RowView';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type DaysProps = SelectableDays & {
  arrayOfDays: CalendarWeek[];
  selectedDate?: CalendarDate;
  handleSelectedDate: (date: CalendarDate) => unknown;
};

const createStyles = ({ adjustScale }: StyleValues) => {
  const edge = adjustScale(48);
  const gap = adjustScale(8);
  return {
    // Always as high as the longest month: the arrows above must not move away from a finger that presses them again.
    weeks: { gap, minHeight: 6 * edge + 5 * gap },
    cell: { width: edge, height: edge, borderRadius: adjustScale(40), alignItems: 'center', justifyContent: 'center' },
    today: { position: 'absolute', top: adjustScale(32), left: 0, right: 0 },
  } as const;
};

/** The days of one month, a row a week. */
export function Days({ arrayOfDays, selectedDate, handleSelectedDate, ...limits }: DaysProps) {
  const { styles, gray900, white, gray300, blue500, green500 } = useResponsiveStyle(createStyles);
  const today = useToday();
  return (
    <View style={styles.weeks}>
      {arrayOfDays.map(({ dates }, week) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: another month takes over the cells of the one before
        <RowView key={week}>
          {dates.map((date) => {
            if (!date.isCurrentMonth) return <View key={date.dayOfWeek} style={styles.cell} />;
            const isSelected = !!selectedDate && isSameDay(date, selectedDate);
            const isEnabled = isSelectable(date, today, limits);
            let color = gray900;
            if (isSelected) color = white;
            else if (!isEnabled) color = gray300;
            else if (date.isCurrentDay) color = blue500;
            return (
              <KVPressable
                key={date.dayOfWeek}
                accessibilityLabel={`${date.month + 1}월 ${date.day}일 ${date.dayOfWeek}요일${date.isCurrentDay ? ', 오늘' : ''}`}
                aria-selected={isSelected}
                disabled={!isEnabled}
                onPress={() => handleSelectedDate(date)}
                style={[styles.cell, isSelected && { backgroundColor: green500 }]}
              >
                <KVText weight={isSelected ? '600' : '400'} color={color}>
                  {date.day}
                </KVText>
                {date.isCurrentDay && (
                  <KVText dt2 color={isSelected ? white : blue500} textAlign="center" containerStyle={styles.today}>
                    오늘
                  </KVText>
                )}
              </KVPressable>
            );
          })}
        </RowView>
      ))}
    </View>
  );
}
