import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVPressable } from '@/design-system/KVPressable';
import { KVStyles, useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** A pull of at least this length, in points, closes the sheet. */
const FAR = 200;
const useNativeDriver = Platform.OS !== 'web';

const sheetStyles = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    box: { borderTopLeftRadius: basePadding, borderTopRightRadius: basePadding, overflow: 'hidden' },
    grip: { alignItems: 'center', paddingTop: adjustScale(10), paddingBottom: adjustScale(2) },
    handle: { width: adjustScale(32), height: adjustScale(4), borderRadius: 100 },
  } as const;
};
/** Without this style a pull in the browser would scroll the page. */
const draggable: object = Platform.OS === 'web' ? { touchAction: 'none' } : {};

/** Moves the sheet down with the finger, and closes it after a long pull. */
function usePull(visible: boolean, windowHeight: number, onClose?: () => void) {
  const [pull] = useState(() => new Animated.Value(0));
  const latest = useRef({ windowHeight, onClose });
  latest.current = { windowHeight, onClose };
  useEffect(() => {
    if (visible) pull.setValue(0);
  }, [visible, pull]);
  const [panHandlers] = useState(() => {
    const goBack = () => Animated.spring(pull, { toValue: 0, overshootClamping: true, useNativeDriver }).start();
    const leave = () => {
      const { windowHeight: toValue } = latest.current;
      Animated.timing(pull, { toValue, duration: 200, useNativeDriver }).start(() => latest.current.onClose?.());
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dy }) => dy > 4,
      onPanResponderMove: (_, { dy }) => pull.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy }) => (dy >= FAR ? leave() : goBack()),
      onPanResponderTerminate: goBack,
    }).panHandlers;
  });
  return { pull, panHandlers };
}

type Props = Pick<ComponentProps<typeof KVBottomSheet>, 'ref' | 'visible' | 'onClose'> & {
  /** Called when the user taps the handle. The player closes the sheet then. */
  onExpand: () => void;
  children: ReactNode;
};

export function ContentsPlayerPlaylistBottomSheet({ onExpand, children, ...sheet }: Props) {
  const { adjustScale } = useKVStyles();
  const { styles, windowHeight } = useResponsiveStyle(sheetStyles);
  const { bottom } = useSafeAreaInsets();
  const { white, gray300 } = useKVTheme();
  const { pull, panHandlers } = usePull(sheet.visible, windowHeight, sheet.onClose);
  const paddingBottom = bottom || adjustScale(34);
  return (
    <KVBottomSheet {...sheet} canCloseBackdropPress hasBackground={false} hasBottomInsets={false}>
      <Animated.View style={[styles.box, { paddingBottom, backgroundColor: white, transform: [{ translateY: pull }] }]}>
        <View {...panHandlers} style={draggable}>
          <KVPressable accessibilityLabel="재생목록 닫기" onPress={onExpand} style={styles.grip}>
            <View style={[styles.handle, { backgroundColor: gray300 }]} />
          </KVPressable>
        </View>
        {children}
      </Animated.View>
    </KVBottomSheet>
  );
}
