import { useMemo, useState } from 'react';
import {
  type CalendarDate,
  handleFormattedSelectedServerDate,
  handleFormattedServerDateToFrontDate,
  useTodayDate,
} from '@/core/calendarDate';
import { useToday } from '@/core/clock';
import { addCommas } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { KVChipButton } from '@/design-system/KVChipButton';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DailyKeypadScreen, useKeypad } from '@/features/car-manage/shared';
import { finishSteps } from './openNextStep';

const MAX_DIGITS = 9;
const AMOUNT_ADD_CHIPS = [
  { text: '+1만', won: 10_000 },
  { text: '+3만', won: 30_000 },
  { text: '+5만', won: 50_000 },
  { text: '+10만', won: 100_000 },
];

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    chip: { flex: 1, alignItems: 'center', paddingVertical: adjustScale(8), borderRadius: adjustScale(8) },
  }) as const;

export default function ExpenditureLogAmountWriteScreen({ route }: ScreenProps<'ExpenditureLogAmountWrite'>) {
  const step = route.params ?? {};
  const { form, isMonthlyExpense } = step;
  const { styles, gray100, gray700, gray900 } = useResponsiveStyle(createStyles);
  const { number, setNumber, pressKeypad, pressDeletePad } = useKeypad(String(form?.amount ?? 0));
  const [chosenDay, setDay] = useState<CalendarDate>();
  const todayInCalendar = useTodayDate();
  const today = useToday();
  const initialDate = form?.expenditureDate;
  // The same object until the day is over: a new one would turn the open calendar back to its month.
  const initialDay = useMemo(
    () => (initialDate ? handleFormattedServerDateToFrontDate(initialDate, today) : todayInCalendar),
    [initialDate, today, todayInCalendar],
  );
  const day = chosenDay ?? initialDay;
  const amount = Number(number);
  /** An amount typed on 31 December belongs to that day, also if the user goes on the next morning. */
  const keepDay = () => !initialDate && setDay(day);
  return (
    <DailyKeypadScreen
      chipTitle={`${day.month + 1}. ${day.day} ${day.dayOfWeek}`}
      selectedDate={day}
      setSelectedDate={setDay}
      isMonthlyExpense={isMonthlyExpense}
      text={`${addCommas(amount)}원`}
      textColor={number ? gray900 : undefined}
      keypadTopComponent={
        <RowView gap={8}>
          {AMOUNT_ADD_CHIPS.map(({ text, won }) => (
            <KVChipButton
              key={text}
              b5
              weight="600"
              text={text}
              color={gray100}
              textColor={gray700}
              onPress={() => {
                keepDay();
                setNumber(String(amount + won));
              }}
              containerStyle={styles.chip}
            />
          ))}
        </RowView>
      }
      // The "0" of a new entry stays in front of the typed digits and counts as one of them.
      onPressKeypad={(key) => {
        keepDay();
        if (number.length < MAX_DIGITS) pressKeypad(key);
      }}
      onPressDeletePad={pressDeletePad}
      buttonText="다음"
      buttonDisabled={!number}
      onPressButton={() =>
        finishSteps(step, { ...form, amount, expenditureDate: handleFormattedSelectedServerDate(day) })
      }
    />
  );
}
