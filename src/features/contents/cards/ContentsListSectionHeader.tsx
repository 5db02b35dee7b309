import { View } from 'react-native';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = {
  title: string;
  description?: string;
  /** With it the header has a "더보기" button. */
  onPressMore?: () => unknown;
  /** The space above and below the texts, in points. */
  paddingVertical?: number;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: adjustScale(12),
      paddingHorizontal: basePadding,
    },
    texts: { flex: 1, gap: adjustScale(4) },
    more: { flexDirection: 'row', alignItems: 'center' },
  }) as const;

export function ContentsListSectionHeader({ title, description, onPressMore, paddingVertical = 12 }: Props) {
  const { styles, gray500 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.row}>
      <View style={[styles.texts, { paddingVertical }]}>
        <KVText b2 weight="700" accessibilityRole="header">
          {title}
        </KVText>
        {!!description && (
          <KVText b5 weight="400" color={gray500}>
            {description}
          </KVText>
        )}
      </View>
      {onPressMore && (
        <KVPressable accessibilityLabel={`${title} 더보기`} onPress={onPressMore} style={styles.more}>
          <KVText b5 color={gray500}>
            더보기
          </KVText>
          <KVIcon icon="icon-caret-right-24" color={gray500} />
        </KVPressable>
      )}
    </View>
  );
}
