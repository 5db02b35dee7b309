import { Animated } from 'react-native';
import { useKVStyles } from './scaling';

/** So wide that rounding its edges to device pixels does not show when it is stretched. */
const WIDTH = 100;

export type TabPlace = { x: number; width: number };
export type TabPosition = Animated.Value | Animated.AnimatedInterpolation<number>;

/** The line under the tab at `position`, which may lie between two. It is moved and stretched, never laid out anew. */
export function TopTabIndicator(props: { places: TabPlace[]; position: TabPosition; color: string }) {
  const { adjustScale } = useKVStyles();
  const { places, position, color } = props;
  const follow = (measure: (place: TabPlace) => number) => {
    const values = places.map(measure);
    if (values.length < 2) return values[0] ?? 0;
    return position.interpolate({
      inputRange: values.map((_, index) => index),
      outputRange: values,
      extrapolate: 'clamp',
    });
  };
  return (
    <Animated.View
      style={{
        position: 'absolute',
        left: 0,
        bottom: 0,
        width: WIDTH,
        height: adjustScale(2),
        backgroundColor: color,
        transform: [
          { translateX: follow(({ x, width }) => x + (width - WIDTH) / 2) },
          { scaleX: follow(({ width }) => width / WIDTH) },
        ],
      }}
    />
  );
}
