import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVIconButton } from '../KVIconButton';
import { OverlayWindow } from '../overlay/OverlayWindow';
import type { OverlayWindowProps } from '../overlay/OverlayWindow.types';
import { SlidingView } from '../overlay/SlidingView';
import { useResponsiveStyle } from '../useResponsiveStyle';
import { baseTheme } from './baseTheme';

/** Milliseconds of a slide. */
const SLIDE_DURATION = 300;

type FullScreenModalProps = Omit<OverlayWindowProps, 'children'> & {
  visible?: boolean;
  animationType?: 'none' | 'slide';
  hasHeader?: boolean;
  /** Called by the back button; without it there is none. */
  onPressGoBack?: () => unknown;
  /** Called by the close button; without it there is none. */
  onClose?: () => unknown;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Whether the panel is rendered: while it is visible and while it slides out. */
function useIsMounted(visible: boolean, slideDuration: number) {
  const [isMounted, setIsMounted] = useState(visible);
  if (visible && !isMounted) setIsMounted(true);
  useEffect(() => {
    if (visible) return undefined;
    const timer = setTimeout(() => setIsMounted(false), slideDuration);
    return () => clearTimeout(timer);
  }, [visible, slideDuration]);
  return visible || (isMounted && slideDuration > 0);
}

/**
 * A white panel over the whole screen between the safe-area insets. The owner hides it. The back key does what the back
 * button does or, without one, the close button.
 */
export function FullScreenModal(props: FullScreenModalProps) {
  const {
    visible = false,
    animationType,
    hasHeader = true,
    onPressGoBack,
    onClose,
    children,
    contentContainerStyle,
    ...window
  } = props;
  const insets = useSafeAreaInsets();
  const { white, adjustScale, windowHeight } = useResponsiveStyle();
  const duration = animationType === 'slide' ? SLIDE_DURATION : 0;
  const isMounted = useIsMounted(visible, duration);
  if (!isMounted) return null;
  const panel = (
    <View
      style={{
        flex: 1,
        marginTop: insets.top,
        marginBottom: insets.bottom,
        borderTopLeftRadius: 20,
        borderTopRightRadius: 20,
        backgroundColor: white,
      }}
    >
      {hasHeader && (
        <View
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            height: adjustScale(64),
            paddingHorizontal: 20,
            zIndex: baseTheme.zIndex.header,
          }}
        >
          {onPressGoBack && <KVIconButton icon="icon-arrow-left-24" label="뒤로 가기" onPress={onPressGoBack} />}
          <View style={{ flex: 1 }} />
          {onClose && <KVIconButton icon="icon-close-24" label="닫기" onPress={onClose} />}
        </View>
      )}
      {/* The panel ends above the bottom inset: a form in it must not leave that room again. */}
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
        <View style={[{ flex: 1 }, contentContainerStyle]}>{children}</View>
      </SafeAreaInsetsContext>
    </View>
  );
  return (
    <OverlayWindow onBack={onPressGoBack ?? onClose} {...window}>
      {duration > 0 ? (
        <SlidingView isShown={visible} distance={windowHeight} duration={duration} style={{ flex: 1 }}>
          {panel}
        </SlidingView>
      ) : (
        panel
      )}
    </OverlayWindow>
  );
}
