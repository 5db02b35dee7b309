import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { selectedDate: string; isFocus?: boolean; onSelect: () => unknown };

/** A field that shows a day. A tap calls `onSelect`, which should open a calendar. */
export function DatePicker({ selectedDate, isFocus = false, onSelect }: Props) {
  const { gray50, green500, adjustScale } = useResponsiveStyle();
  return (
    <KVPressable
      accessibilityLabel={`${selectedDate}, 날짜 선택`}
      onPress={onSelect}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        height: adjustScale(52),
        paddingHorizontal: adjustScale(16),
        borderRadius: adjustScale(8),
        borderWidth: 1.5,
        borderColor: isFocus ? green500 : 'transparent',
        backgroundColor: gray50,
      }}
    >
      <KVText b4 weight="500">
        {selectedDate}
      </KVText>
      <KVIcon icon="icon-calendar-24" />
    </KVPressable>
  );
}
