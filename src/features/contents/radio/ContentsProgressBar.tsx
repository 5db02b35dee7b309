import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { MIN_TOUCH_SIZE } from '@/design-system/TouchTarget';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { system } from '@/platform/system';
import { clockText } from './time';

type Props = {
  /** The position, in seconds like the next two. */
  value: number;
  minimumValue: number;
  maximumValue: number;
  /** Called when the user has moved the position. */
  onValueChange: (seconds: number) => unknown;
};

/** Screen readers move the position by this number of seconds. */
const ACCESSIBILITY_STEP = 10;
const ACCESSIBILITY_ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

const createStyles = ({ adjustScale }: StyleValues) => {
  const height = adjustScale(4);
  const touchPadding = (MIN_TOUCH_SIZE - height) / 2;
  return {
    /** The bar with padding, so that a finger hits it. Negative margins keep that padding out of the layout. */
    touch: { paddingVertical: touchPadding, marginTop: -touchPadding, marginBottom: adjustScale(4) - touchPadding },
    bar: { height },
  } as const;
};

/** The position in a track. The user can move it. */
export function ContentsProgressBar({ value, minimumValue, maximumValue, onValueChange }: Props) {
  const { styles, gray300, gray500, green500 } = useResponsiveStyle(createStyles);
  const bar = useRef<View>(null);
  const barPosition = useRef({ left: 0, width: 0 });
  /** Where the drag has started, in points from the top of the screen; null without a drag. */
  const startY = useRef<number>(null);
  /** The position to which the user has dragged. It shows until the player reports its next position. */
  const [selectedValue, setSelectedValue] = useState<number>();
  const span = maximumValue - minimumValue;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new position from the player replaces the user's choice
  useEffect(() => {
    if (startY.current === null) setSelectedValue(undefined);
  }, [value]);

  const measure = () =>
    bar.current?.measure((_x, _y, width, _height, left) => {
      barPosition.current = { left, width };
    });
  const handleMove = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const { left, width } = barPosition.current;
    startY.current ??= pageY;
    // On Android a finger that has left the bar no longer moves the position.
    const isBeside = Math.abs(pageY - startY.current) > MIN_TOUCH_SIZE / 2;
    if (width === 0 || span <= 0 || (system.os === 'android' && isBeside)) return;
    setSelectedValue(minimumValue + span * Math.min(1, Math.max(0, (pageX - left) / width)));
  };
  const handleRelease = () => {
    startY.current = null;
    if (selectedValue !== undefined) onValueChange(selectedValue);
  };

  // Called when the system takes the touch for a gesture of its own, such as a swipe from the edge of the screen.
  const handleTerminate = () => {
    startY.current = null;
    setSelectedValue(undefined);
  };

  const displayedValue = selectedValue ?? value;
  return (
    <View>
      <View
        ref={bar}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel="재생 위치"
        aria-valuetext={`${clockText(displayedValue)} / ${clockText(maximumValue)}`}
        accessibilityActions={ACCESSIBILITY_ACTIONS}
        onAccessibilityAction={({ nativeEvent }) =>
          onValueChange(value + (nativeEvent.actionName === 'increment' ? ACCESSIBILITY_STEP : -ACCESSIBILITY_STEP))
        }
        onLayout={measure}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          handleMove(event);
          // Otherwise Android's scroll view takes the touch as soon as the finger moves a little up or down.
          return true;
        }}
        onResponderMove={handleMove}
        onResponderRelease={handleRelease}
        onResponderTerminate={handleTerminate}
        style={styles.touch}
      >
        <View style={[styles.bar, { backgroundColor: gray300 }]}>
          <View
            style={[
              styles.bar,
              { width: `${span > 0 ? ((displayedValue - minimumValue) / span) * 100 : 0}%`, backgroundColor: green500 },
            ]}
          />
        </View>
      </View>
      <RowView>
        <KVText dt2 color={gray500}>
          {clockText(displayedValue)}
        </KVText>
        <KVText dt2 color={gray500}>
          {clockText(maximumValue)}
        </KVText>
      </RowView>
    </View>
  );
}
