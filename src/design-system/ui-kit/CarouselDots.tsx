import { View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { KVPressable } from '../KVPressable';
import { useResponsiveStyle } from '../useResponsiveStyle';
import type { CarouselDotListProps } from './CarouselDotList';

const GRAY = '#5f6466';

/**
 * The active colour over a dot. It fades out while the carousel moves from the dot's item to a neighbour; the first and
 * the last item are neighbours too.
 */
function ActiveDot({ index, count, progress, style }: ActiveDotProps) {
  const fade = useAnimatedStyle(() => {
    const distance = Math.abs(progress.value - index) % count;
    return { opacity: 1 - Math.min(distance, count - distance, 1) };
  });
  return <Animated.View style={[style, fade]} />;
}
type ActiveDotProps = { index: number; count: number; progress: SharedValue<number>; style: ViewStyle };

export default function CarouselDots(props: CarouselDotListProps) {
  const { white, adjustScale } = useResponsiveStyle();
  const { data, progress, onPress, size = 6, color = GRAY, activeColor = white, containerStyle, ...rest } = props;
  const edge = adjustScale(size);
  const dot = { width: edge, height: edge, borderRadius: edge / 2 };
  return (
    <View {...rest} style={[{ flexDirection: 'row', justifyContent: 'center', gap: adjustScale(8) }, containerStyle]}>
      {data.map((_, index) => (
        <KVPressable
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place in the row
          key={index}
          accessibilityLabel={`${data.length}개 중 ${index + 1}번째 보기`}
          isCrowded
          disabled={!onPress}
          onPress={() => onPress?.(index)}
        >
          <View style={[dot, { backgroundColor: color }]}>
            <ActiveDot {...{ index, progress }} count={data.length} style={{ ...dot, backgroundColor: activeColor }} />
          </View>
        </KVPressable>
      ))}
    </View>
  );
}
