import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, View } from 'react-native';
import { through } from '@/design-system/through';
import { type DraggedSheetProps, isDrag } from './DraggedSheet.types';

export function DraggedSheet(props: DraggedSheetProps) {
  const { height, highest, grip, floating, style, children } = props;
  const [offset] = useState(() => new Animated.Value(highest - height));
  const [isMoving, setIsMoving] = useState(false);
  const currentHeight = useRef(height);
  const latestProps = useRef(props);
  latestProps.current = props;

  const [{ glideTo, panHandlers }] = useState(() => {
    const glideTo = (target: number) => {
      currentHeight.current = target;
      setIsMoving(true);
      const toValue = latestProps.current.highest - target;
      Animated.spring(offset, { toValue, useNativeDriver: true }).start(({ finished }) => {
        if (finished) setIsMoving(false);
      });
    };
    /** The offset when the drag began. The native side reports it a few frames late; until then the sheet stays. */
    let startOffset: number | undefined;
    const release = (dy: number) => glideTo(latestProps.current.onRelease(dy));
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => !latestProps.current.isHeld && isDrag(dx, dy),
      onPanResponderGrant: () => {
        setIsMoving(true);
        startOffset = undefined;
        offset.stopAnimation((value) => {
          startOffset = value;
        });
      },
      onPanResponderMove: (_, { dy }) => {
        if (startOffset === undefined) return;
        offset.setValue(
          Math.min(latestProps.current.highest - latestProps.current.lowest, Math.max(0, startOffset + dy)),
        );
      },
      onPanResponderRelease: (_, { dy }) => release(dy),
      onPanResponderTerminate: (_, { dy }) => release(dy),
    });
    return { glideTo, panHandlers };
  });

  // The offset counts from the sheet's highest position, which changes when a foldable opens or the window is split.
  useEffect(() => {
    offset.setValue(highest - currentHeight.current);
    setIsMoving(false);
  }, [highest, offset]);
  useEffect(() => {
    if (currentHeight.current !== height) glideTo(height);
  }, [height, glideTo]);

  // A spring swings beyond its end, but the sheet must not leave the lower edge of the screen.
  const range = [0, highest];
  const translateY = offset.interpolate({ inputRange: range, outputRange: range, extrapolate: 'clamp' });
  return (
    <Animated.View
      style={[{ position: 'absolute', left: 0, right: 0, bottom: 0, transform: [{ translateY }] }, through]}
    >
      {floating}
      <View {...(!grip && panHandlers)} style={[style, { height: highest }]}>
        {/* At rest the content ends at the lower edge of the screen, so that its end can be scrolled into sight. */}
        <View style={{ height: isMoving ? highest : height }}>
          {grip && <View {...panHandlers}>{grip}</View>}
          {children}
        </View>
      </View>
    </Animated.View>
  );
}
