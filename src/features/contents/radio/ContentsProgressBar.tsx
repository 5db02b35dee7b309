import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { KVStyles } from '@/design-system/scaling';
import { FINGER } from '@/design-system/TouchRoom';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { system } from '@/platform/system';
import { clockText } from './time';

type Props = {
  /** In seconds, like the next two. */
  value: number;
  minimumValue: number;
  maximumValue: number;
  /** The user has chosen another position. */
  onValueChange: (seconds: number) => unknown;
};

/** The seconds that a gesture of a screen reader moves the position. */
const STEP = 10;
const STEPS = [{ name: 'increment' }, { name: 'decrement' }];

const createStyles = () => {
  const { adjustScale } = KVStyles();
  const height = adjustScale(4);
  const room = (FINGER - height) / 2;
  return {
    /** The bar with room for a finger. The margins take that room out of the layout. */
    touch: { paddingVertical: room, marginTop: -room, marginBottom: adjustScale(4) - room },
    bar: { height },
  } as const;
};

/** The position in a track. The user can move it. */
export function ContentsProgressBar({ value, minimumValue, maximumValue, onValueChange }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const { gray300, gray500, green500 } = useKVTheme();
  const bar = useRef<View>(null);
  const place = useRef({ left: 0, width: 0 });
  /** Where the drag has begun, in points from the top of the screen; null without a drag. */
  const startY = useRef<number>(null);
  /** The position that the user has chosen. It is shown until the player reports its next one. */
  const [wanted, setWanted] = useState<number>();
  const span = maximumValue - minimumValue;

  // biome-ignore lint/correctness/useExhaustiveDependencies: any new report of the player comes after the user's choice
  useEffect(() => {
    if (startY.current === null) setWanted(undefined);
  }, [value]);

  const measure = () =>
    bar.current?.measure((_x, _y, width, _height, left) => {
      place.current = { left, width };
    });
  const follow = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const { left, width } = place.current;
    startY.current ??= pageY;
    // On Android a finger that has left the bar no longer moves the position.
    const isBeside = Math.abs(pageY - startY.current) > FINGER / 2;
    if (width === 0 || span <= 0 || (system.os === 'android' && isBeside)) return;
    setWanted(minimumValue + span * Math.min(1, Math.max(0, (pageX - left) / width)));
  };
  const letGo = () => {
    startY.current = null;
    if (wanted !== undefined) onValueChange(wanted);
  };

  // The system takes the touch for a gesture of its own, such as a swipe from the edge of the screen.
  const giveUp = () => {
    startY.current = null;
    setWanted(undefined);
  };

  const shown = wanted ?? value;
  return (
    <View>
      <View
        ref={bar}
        accessibilityRole="adjustable"
        accessibilityLabel="재생 위치"
        aria-valuetext={`${clockText(shown)} / ${clockText(maximumValue)}`}
        accessibilityActions={STEPS}
        onAccessibilityAction={({ nativeEvent }) =>
          onValueChange(value + (nativeEvent.actionName === 'increment' ? STEP : -STEP))
        }
        onLayout={measure}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          follow(event);
          // Or Android's scroll view takes the touch as soon as the finger strays up or down.
          return true;
        }}
        onResponderMove={follow}
        onResponderRelease={letGo}
        onResponderTerminate={giveUp}
        style={styles.touch}
      >
        <View style={[styles.bar, { backgroundColor: gray300 }]}>
          <View
            style={[
              styles.bar,
              { width: `${span > 0 ? ((shown - minimumValue) / span) * 100 : 0}%`, backgroundColor: green500 },
            ]}
          />
        </View>
      </View>
      <RowView>
        <KVText dt2 color={gray500}>
          {clockText(shown)}
        </KVText>
        <KVText dt2 color={gray500}>
          {clockText(maximumValue)}
        </KVText>
      </RowView>
    </View>
  );
}
