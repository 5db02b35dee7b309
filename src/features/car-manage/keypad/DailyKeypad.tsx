import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type CalendarDate, today } from '@/core/calendarDate';
import { joinTexts } from '@/core/format';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { useChangeAnnouncement } from '@/design-system/useAnnouncement';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { DateChip, type DateChipProps } from './DateChip';
import { Keypad } from './Keypad';

type Props = Pick<DateChipProps, 'isMonthlyExpense'> & {
  /** The selected day in words. */
  chipTitle: string;
  selectedDate: CalendarDate;
  setSelectedDate: (date: CalendarDate) => void;
  /** The large value. */
  text: string;
  textColor?: string;
  /** A line below the value. An empty text keeps its place, so that nothing jumps when it comes. */
  subText?: string;
  subTextColor?: string;
  keypadTopComponent?: ReactNode;
  onPressKeypad: (key: string) => void;
  onPressDeletePad: () => void;
  buttonText: string;
  buttonDisabled?: boolean;
  onPressButton: () => unknown;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    container: { flexGrow: 1, justifyContent: 'space-between' },
    value: { alignItems: 'center', gap: adjustScale(12), padding: basePadding, paddingTop: adjustScale(32) },
    subText: { minHeight: adjustScale(40) },
    entry: { paddingHorizontal: basePadding, gap: adjustScale(12) },
    button: { borderRadius: adjustScale(12) },
    bottomPadding: adjustScale(16),
  }) as const;

/** The layout of screens that take a number and a day: date chip, large value, keypad and button. */
export function DailyKeypadScreen({
  chipTitle,
  selectedDate,
  setSelectedDate,
  isMonthlyExpense,
  text,
  textColor,
  subText,
  subTextColor,
  keypadTopComponent,
  onPressKeypad,
  onPressDeletePad,
  buttonText,
  buttonDisabled,
  onPressButton,
}: Props) {
  const { styles, white, gray300, gray500, green200 } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  useChangeAnnouncement(joinTexts(text, subText));
  return (
    <ScrollView
      // On iPhones a thumb that slips on a key would drag the page, which cancels the key.
      alwaysBounceVertical={false}
      style={{ backgroundColor: white }}
      contentContainerStyle={styles.container}
    >
      <View style={styles.value}>
        <DateChip
          title={chipTitle}
          selectedDate={selectedDate}
          onHandleSelectedDate={setSelectedDate}
          onSelectTodayDate={() => setSelectedDate(today())}
          isMonthlyExpense={isMonthlyExpense}
        />
        <KVText dp1 weight="700" color={textColor ?? gray300} accessibilityLiveRegion="polite">
          {text}
        </KVText>
        {subText !== undefined && (
          <KVText
            b5
            textAlign="center"
            color={subTextColor ?? gray500}
            accessibilityLiveRegion="polite"
            containerStyle={styles.subText}
          >
            {subText}
          </KVText>
        )}
      </View>
      <View style={[styles.entry, { paddingBottom: styles.bottomPadding + bottom }]}>
        {keypadTopComponent}
        <Keypad onPressNumber={onPressKeypad} onPressDelete={onPressDeletePad} />
        <KVButton
          text={buttonText}
          disabled={buttonDisabled}
          disabledColor={green200}
          onPress={onPressButton}
          buttonStyle={styles.button}
        />
      </View>
    </ScrollView>
  );
}
