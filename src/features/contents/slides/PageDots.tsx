import { ScrollView, View } from 'react-native';
import { KVPressable } from '@/design-system/KVPressable';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { count: number; index: number; onPress: (index: number) => unknown };

const createStyles = ({ adjustScale, 'primary-green500': green }: StyleValues) =>
  ({
    row: { flexGrow: 0, maxWidth: '100%' },
    touch: { paddingVertical: adjustScale(24), paddingHorizontal: adjustScale(4) },
    dot: { width: adjustScale(6), height: adjustScale(6), borderRadius: adjustScale(3) },
    current: { width: adjustScale(28), backgroundColor: green },
  }) as const;

/** A row of dots, one for each page. A tap on a dot shows its page. */
export function PageDots({ count, index, onPress }: Props) {
  const { styles, gray300 } = useResponsiveStyle(createStyles);
  return (
    <ScrollView horizontal scrollsToTop={false} showsHorizontalScrollIndicator={false} style={styles.row}>
      {Array.from({ length: count }, (_, page) => (
        <KVPressable
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place in the row
          key={page}
          accessibilityLabel={`${count}장 중 ${page + 1}번째 보기`}
          aria-selected={page === index}
          isCrowded
          onPress={() => onPress(page)}
          style={styles.touch}
        >
          <View style={[styles.dot, page === index ? styles.current : { backgroundColor: gray300 }]} />
        </KVPressable>
      ))}
    </ScrollView>
  );
}
