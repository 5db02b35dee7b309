import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MAX_TAP_MOVEMENT } from '@/design-system/DraggableSheet.types';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVPressable } from '@/design-system/KVPressable';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** A drag down of at least this length, in points, closes the sheet. */
const CLOSE_DISTANCE = 200;
const useNativeDriver = Platform.OS !== 'web';

const createStyles = ({ adjustScale, basePadding, gray300 }: StyleValues) =>
  ({
    box: { borderTopLeftRadius: basePadding, borderTopRightRadius: basePadding, overflow: 'hidden' },
    grip: { alignItems: 'center', paddingTop: adjustScale(10), paddingBottom: adjustScale(2) },
    handle: { width: adjustScale(32), height: adjustScale(4), borderRadius: 100, backgroundColor: gray300 },
  }) as const;
/** Without this style a drag in the browser would scroll the page. */
const draggable: object = Platform.OS === 'web' ? { touchAction: 'none' } : {};

/** Moves the sheet down with the finger, and closes it after a long drag. */
function useDragToClose(visible: boolean, windowHeight: number, onClose?: () => void) {
  const [dragY] = useState(() => new Animated.Value(0));
  const latest = useRef({ windowHeight, onClose });
  latest.current = { windowHeight, onClose };
  useEffect(() => {
    if (visible) dragY.setValue(0);
  }, [visible, dragY]);
  const [panHandlers] = useState(() => {
    const moveBack = () => Animated.spring(dragY, { toValue: 0, overshootClamping: true, useNativeDriver }).start();
    const closeSheet = () => {
      const { windowHeight: toValue } = latest.current;
      Animated.timing(dragY, { toValue, duration: 200, useNativeDriver }).start(() => latest.current.onClose?.());
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dy }) => dy > MAX_TAP_MOVEMENT,
      onPanResponderMove: (_, { dy }) => dragY.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy }) => (dy >= CLOSE_DISTANCE ? closeSheet() : moveBack()),
      onPanResponderTerminate: moveBack,
    }).panHandlers;
  });
  return { dragY, panHandlers };
}

type Props = Pick<ComponentProps<typeof KVBottomSheet>, 'ref' | 'visible' | 'onClose'> & {
  /** Called when the user taps the handle. In spite of the name, the player then closes the sheet. */
  onExpand: () => void;
  children: ReactNode;
};

export function ContentsPlayerPlaylistBottomSheet({ onExpand, children, ...sheet }: Props) {
  const { styles, adjustScale, windowHeight, white } = useResponsiveStyle(createStyles);
  const { bottom } = useSafeAreaInsets();
  const { dragY, panHandlers } = useDragToClose(sheet.visible, windowHeight, sheet.onClose);
  const paddingBottom = bottom || adjustScale(34);
  return (
    <KVBottomSheet {...sheet} label="재생목록" canCloseBackdropPress hasBackground={false} hasBottomInsets={false}>
      <Animated.View
        style={[styles.box, { paddingBottom, backgroundColor: white, transform: [{ translateY: dragY }] }]}
      >
        <View {...panHandlers} style={draggable}>
          <KVPressable accessibilityLabel="재생목록 닫기" onPress={onExpand} style={styles.grip}>
            <View style={styles.handle} />
          </KVPressable>
        </View>
        {children}
      </Animated.View>
    </KVBottomSheet>
  );
}
