import { Animated } from 'react-native';
import { useKVStyles } from './scaling';

/** The line's width before it is scaled: so large that the rounding to device pixels does not show afterwards. */
const WIDTH = 100;

export type TabPlace = { x: number; width: number };
export type TabPosition = Animated.Value | Animated.AnimatedInterpolation<number>;

/** The line under the tab at `position`, which may be a fraction between two tabs. Only its `transform` changes. */
export function TopTabIndicator(props: { places: TabPlace[]; position: TabPosition; color: string }) {
  const { adjustScale } = useKVStyles();
  const { places, position, color } = props;
  const interpolate = (measure: (place: TabPlace) => number) => {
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
          { translateX: interpolate(({ x, width }) => x + (width - WIDTH) / 2) },
          { scaleX: interpolate(({ width }) => width / WIDTH) },
        ],
      }}
    />
  );
}
