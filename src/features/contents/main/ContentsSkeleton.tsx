import { View } from 'react-native';
import { KVAnimation } from '@/design-system/KVAnimation';
import { useKVStyles } from '@/design-system/scaling';

/** In place of a row of cards; the second one runs out of the window as the next card would. */
export function ContentsSkeleton({ height, backgroundColor }: { height: number; backgroundColor?: string }) {
  const { windowWidth, adjustScale, basePadding } = useKVStyles();
  const size = { width: 240, height: 242, containerStyle: { marginLeft: basePadding } };
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="불러오는 중"
      style={{
        flexDirection: 'row',
        width: windowWidth,
        height: adjustScale(height),
        overflow: 'hidden',
        backgroundColor,
      }}
    >
      <KVAnimation animation="skeleton" loop {...size} />
      <KVAnimation animation="skeleton" loop {...size} />
    </View>
  );
}
