import { useMemo, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { type CalendarDate, weekdays } from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { type SelectableDays, weeksOf } from './calendarWeeks';
import { Days } from './Days';
import { KVIconButton } from './KVIconButton';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { LiveText } from './LiveText';
import { RowView } from './RowView';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type PeriodEnd = Pick<CalendarDate, 'year' | 'month' | 'day'>;

export type KVCalendarProps = SelectableDays & {
  /** A new object, even for the same day, turns the calendar back to its month. */
  selectedDate: CalendarDate;
  /** No day is selected yet: `selectedDate` only says which month to show, and "적용하기" is disabled. */
  hasNoSelection?: boolean;
  handleSelectedDate: (date: CalendarDate) => unknown;
  /** Called by "적용하기". */
  onClose: () => unknown;
  disablePrevMonth?: boolean;
  disableNextMonth?: boolean;
  disableSelectToday?: boolean;
} & (
    | {
        type?: 'standard';
        /** Called by "오늘", with the day selected so far: the screen itself selects today. */
        onSelectedTodayDate: (selectedDate: CalendarDate) => unknown;
      }
    | { type: 'period'; periodDate?: readonly [PeriodEnd, PeriodEnd]; onSelectedTodayDate?: undefined }
  );

const createStyles = ({ adjustScale, basePadding, gray100 }: StyleValues) => {
  const button = {
    borderRadius: adjustScale(4),
    borderWidth: 1,
    paddingHorizontal: adjustScale(12),
    paddingVertical: adjustScale(6),
  };
  return {
    header: { paddingHorizontal: basePadding, paddingVertical: adjustScale(10) },
    body: { paddingHorizontal: adjustScale(12), paddingVertical: adjustScale(8) },
    weekday: { width: adjustScale(48) },
    footer: {
      marginHorizontal: basePadding,
      paddingVertical: adjustScale(16),
      borderTopWidth: 1,
      borderColor: gray100,
    },
    button,
  };
};

/** Counts months from year 0, so that they can be compared across years. */
const monthNumberOf = ({ year, month }: { year: number; month: number }) => 12 * year + month;
const periodText = ({ year, month, day }: PeriodEnd) => `${year}.${month + 1}.${day}`;

export function KVCalendar(props: KVCalendarProps) {
  const {
    selectedDate,
    hasNoSelection,
    handleSelectedDate,
    onClose,
    isFutureDayDimmed,
    selectableMinDate,
    disablePrevMonth,
    disableNextMonth,
    disableSelectToday,
  } = props;
  const { styles, green200, green500, gray200, gray700, gray300, white } = useResponsiveStyle(createStyles);
  const today = useToday();
  const [view, setView] = useState({ month: monthNumberOf(selectedDate), selectedDate });
  if (view.selectedDate !== selectedDate) setView({ month: monthNumberOf(selectedDate), selectedDate });

  const year = Math.floor(view.month / 12);
  const month = view.month % 12;
  const weeks = useMemo(() => weeksOf(year, month, today), [year, month, today]);
  const move = (months: 1 | -1) => setView({ ...view, month: view.month + months });
  const goBack = () => {
    const isFirst = selectableMinDate && view.month <= monthNumberOf(selectableMinDate);
    if (!disablePrevMonth && !isFirst) move(-1);
  };
  const goForward = () => {
    const isLast = isFutureDayDimmed && view.month >= 12 * today.getFullYear() + today.getMonth();
    if (!disableNextMonth && !isLast) move(1);
  };
  const applyColor = hasNoSelection ? green200 : green500;
  const todayColor = disableSelectToday ? gray200 : gray700;

  return (
    <View style={{ flexShrink: 1 }}>
      <RowView style={styles.header}>
        <KVIconButton
          icon="icon-caret-left-24"
          label="이전 달"
          color={disablePrevMonth ? gray200 : undefined}
          onPress={goBack}
        />
        <LiveText>{`${year}년 ${String(month + 1).padStart(2, '0')}월`}</LiveText>
        <KVIconButton
          icon="icon-caret-right-24"
          label="다음 달"
          color={disableNextMonth ? gray200 : undefined}
          onPress={goForward}
        />
      </RowView>
      {/* Only the month scrolls where the window is low: the buttons stay in sight. */}
      <ScrollView bounces={false} style={{ flexGrow: 0 }} contentContainerStyle={styles.body}>
        <RowView>
          {weekdays.map((name) => (
            <KVText key={name} b5 weight="400" color={gray300} textAlign="center" containerStyle={styles.weekday}>
              {name}
            </KVText>
          ))}
        </RowView>
        <Days
          arrayOfDays={weeks}
          selectedDate={hasNoSelection ? undefined : selectedDate}
          handleSelectedDate={handleSelectedDate}
          isFutureDayDimmed={isFutureDayDimmed}
          selectableMinDate={selectableMinDate}
        />
      </ScrollView>
      <RowView style={styles.footer}>
        {props.type === 'period' ? (
          <KVText b5 color={gray700}>
            {props.periodDate?.map(periodText).join(' ~ ')}
          </KVText>
        ) : (
          <KVPressable
            disabled={disableSelectToday}
            onPress={() => {
              // If today is selected already, the screen may keep the same date: the calendar would stay in another month.
              setView({ ...view, month: monthNumberOf(selectedDate) });
              return props.onSelectedTodayDate(selectedDate);
            }}
            style={[styles.button, { borderColor: todayColor }]}
          >
            <KVText b5 color={todayColor}>
              오늘
            </KVText>
          </KVPressable>
        )}
        <KVPressable
          disabled={hasNoSelection}
          onPress={onClose}
          style={[styles.button, { backgroundColor: applyColor, borderColor: applyColor }]}
        >
          <KVText b5 weight="600" color={white}>
            적용하기
          </KVText>
        </KVPressable>
      </RowView>
    </View>
  );
}
