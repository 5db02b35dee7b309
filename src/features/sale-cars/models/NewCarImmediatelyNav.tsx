import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { selectedSortingFilter: string; onSortingFilterPress: () => unknown };

/** Shows the list's sort order and opens the sheet that changes it. */
export function NewCarImmediatelyNav({ selectedSortingFilter, onSortingFilterPress }: Props) {
  const { gray100, gray500, white, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <KVPressable
      accessibilityLabel={`정렬, ${selectedSortingFilter}`}
      onPress={onSortingFilterPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'flex-end',
        height: adjustScale(44),
        paddingHorizontal: basePadding,
        backgroundColor: white,
        borderBottomWidth: 1,
        borderBottomColor: gray100,
      }}
    >
      <KVText b5 color={gray500}>
        {selectedSortingFilter}
      </KVText>
      <KVIcon icon="icon-caret-down-sm-gray-24" />
    </KVPressable>
  );
}
