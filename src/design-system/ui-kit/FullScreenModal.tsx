import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KVIconButton } from '../KVIconButton';
import { OverlayWindow } from '../overlay/OverlayWindow';
import type { OverlayWindowProps } from '../overlay/OverlayWindow.types';
import { SlidingView } from '../overlay/SlidingView';
import { useKVStyles } from '../scaling';
import { useKVTheme } from '../theme';
import { baseTheme } from './baseTheme';

/** Milliseconds of a slide. */
const SLIDE = 300;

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

/** Whether the panel is drawn: while it is shown and while it slides out. */
function useIsDrawn(visible: boolean, slideOut: number) {
  const [isDrawn, setIsDrawn] = useState(visible);
  if (visible && !isDrawn) setIsDrawn(true);
  useEffect(() => {
    if (visible) return undefined;
    const end = setTimeout(() => setIsDrawn(false), slideOut);
    return () => clearTimeout(end);
  }, [visible, slideOut]);
  return visible || (isDrawn && slideOut > 0);
}

/**
 * A white panel over the whole screen between the safe-area insets. The owner hides it; the back key does what its
 * button does.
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
  const { top, bottom } = useSafeAreaInsets();
  const theme = useKVTheme();
  const { adjustScale, windowHeight } = useKVStyles();
  const duration = animationType === 'slide' ? SLIDE : 0;
  const isDrawn = useIsDrawn(visible, duration);
  if (!isDrawn) return null;
  const panel = (
    <View
      style={{
        flex: 1,
        marginTop: top,
        marginBottom: bottom,
        borderTopLeftRadius: 20,
        borderTopRightRadius: 20,
        backgroundColor: theme.white,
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
      <View style={[{ flex: 1 }, contentContainerStyle]}>{children}</View>
    </View>
  );
  return (
    <OverlayWindow onBack={onPressGoBack ?? onClose} {...window}>
      {duration > 0 ? (
        <SlidingView isIn={visible} distance={windowHeight} duration={duration} style={{ flex: 1 }}>
          {panel}
        </SlidingView>
      ) : (
        panel
      )}
    </OverlayWindow>
  );
}
