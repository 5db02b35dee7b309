import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, View } from 'react-native';
import { touchThrough } from '@/design-system/touchThrough';
import { type DraggableSheetProps, isDrag } from './DraggableSheet.types';

/**
 * The distance, in points, and the speed, in points a second, at which a glide ends: the user no longer sees it move.
 * React Native goes on measuring the content at its old place until the end, and ignores taps on it. By default it would
 * end more than half a second later.
 */
const AT_REST = { restDisplacementThreshold: 0.5, restSpeedThreshold: 10 };

export function DraggableSheet(props: DraggableSheetProps) {
  const { height, maxHeight, dragHandle, floatingContent, style, children } = props;
  const [offset] = useState(() => new Animated.Value(maxHeight - height));
  const [isMoving, setIsMoving] = useState(false);
  /** The height that the sheet has or is gliding to. */
  const targetHeight = useRef(height);
  const latestProps = useRef(props);
  latestProps.current = props;

  const [{ glideTo, panHandlers }] = useState(() => {
    const glideTo = (target: number) => {
      targetHeight.current = target;
      setIsMoving(true);
      const toValue = latestProps.current.maxHeight - target;
      Animated.spring(offset, { toValue, ...AT_REST, useNativeDriver: true }).start(({ finished }) => {
        if (finished) setIsMoving(false);
      });
    };
    /** The offset when the drag began. The native side reports it a few frames late; until then the sheet stays. */
    let startOffset: number | undefined;
    const release = (dy: number) => glideTo(latestProps.current.onRelease(dy));
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => !latestProps.current.isDragDisabled && isDrag(dx, dy),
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
          Math.min(latestProps.current.maxHeight - latestProps.current.minHeight, Math.max(0, startOffset + dy)),
        );
      },
      onPanResponderRelease: (_, { dy }) => release(dy),
      onPanResponderTerminate: (_, { dy }) => release(dy),
    });
    return { glideTo, panHandlers };
  });

  // The offset counts from the sheet's highest position, which changes when a foldable opens or the window is split.
  useEffect(() => {
    offset.setValue(maxHeight - targetHeight.current);
    setIsMoving(false);
  }, [maxHeight, offset]);
  useEffect(() => {
    if (targetHeight.current !== height) glideTo(height);
  }, [height, glideTo]);

  // A spring swings beyond its end, but the sheet must not leave the lower edge of the screen.
  const range = [0, maxHeight];
  const translateY = offset.interpolate({ inputRange: range, outputRange: range, extrapolate: 'clamp' });
  return (
    <Animated.View
      style={[{ position: 'absolute', left: 0, right: 0, bottom: 0, transform: [{ translateY }] }, touchThrough]}
    >
      {floatingContent}
      <View collapsable={false} {...(!dragHandle && panHandlers)} style={[style, { height: maxHeight }]}>
        {/* At rest the content ends at the lower edge of the screen, so that its end can be scrolled into sight. */}
        <View style={{ height: isMoving ? maxHeight : height }}>
          {dragHandle && <View {...panHandlers}>{dragHandle}</View>}
          {children}
        </View>
      </View>
    </Animated.View>
  );
}
