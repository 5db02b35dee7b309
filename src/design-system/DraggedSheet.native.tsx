import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, View } from 'react-native';
import { through } from '@/design-system/through';
import { type DraggedSheetProps, isPull } from './DraggedSheet.types';

export function DraggedSheet(props: DraggedSheetProps) {
  const { height, highest, grip, floating, style, children } = props;
  const [offset] = useState(() => new Animated.Value(highest - height));
  const [isMoving, setIsMoving] = useState(false);
  const shown = useRef(height);
  const latest = useRef(props);
  latest.current = props;

  const [{ glideTo, hold }] = useState(() => {
    const glideTo = (target: number) => {
      shown.current = target;
      setIsMoving(true);
      const toValue = latest.current.highest - target;
      Animated.spring(offset, { toValue, useNativeDriver: true }).start(({ finished }) => {
        if (finished) setIsMoving(false);
      });
    };
    /** Where the drag has begun. The native side tells it a few frames late: until then the sheet waits. */
    let from: number | undefined;
    const release = (dy: number) => glideTo(latest.current.onRelease(dy));
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => !latest.current.isHeld && isPull(dx, dy),
      onPanResponderGrant: () => {
        setIsMoving(true);
        from = undefined;
        offset.stopAnimation((value) => {
          from = value;
        });
      },
      onPanResponderMove: (_, { dy }) => {
        if (from === undefined) return;
        offset.setValue(Math.min(latest.current.highest - latest.current.lowest, Math.max(0, from + dy)));
      },
      onPanResponderRelease: (_, { dy }) => release(dy),
      onPanResponderTerminate: (_, { dy }) => release(dy),
    });
    return { glideTo, hold: panHandlers };
  });

  // The offset counts from the highest place, which is another one when a foldable opens or the window is split.
  useEffect(() => {
    offset.setValue(highest - shown.current);
    setIsMoving(false);
  }, [highest, offset]);
  useEffect(() => {
    if (shown.current !== height) glideTo(height);
  }, [height, glideTo]);

  // A spring swings beyond its end; the sheet must not leave the lower edge.
  const ends = [0, highest];
  const translateY = offset.interpolate({ inputRange: ends, outputRange: ends, extrapolate: 'clamp' });
  return (
    <Animated.View
      style={[{ position: 'absolute', left: 0, right: 0, bottom: 0, transform: [{ translateY }] }, through]}
    >
      {floating}
      <View {...(!grip && hold)} style={[style, { height: highest }]}>
        {/* At rest the content ends at the lower edge of the screen, so that its end can be scrolled into sight. */}
        <View style={{ height: isMoving ? highest : height }}>
          {grip && <View {...hold}>{grip}</View>}
          {children}
        </View>
      </View>
    </Animated.View>
  );
}
