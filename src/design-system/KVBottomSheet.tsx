import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomSheetHeader, type BottomSheetHeaderProps } from './BottomSheetHeader';
import { KVPressable } from './KVPressable';
import { SheetWindow } from './overlay/SheetWindow';
import { type SheetHandle, type SheetOptions, useSheet } from './overlay/useSheet';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

/** Milliseconds of each slide. */
export const BOTTOM_SHEET_ANIMATION_DURATION = 300;
/** A sheet that takes a larger share of the window's height slides as far as a full one. */
const TALL_SHARE = 0.72;

export type BottomSheetHandle = SheetHandle;
export type KVBottomSheetProps = SheetOptions &
  Omit<BottomSheetHeaderProps, 'onClose'> & {
    /** The sheet's name for screen readers, by default the header's title: Android says it when the sheet opens. */
    label?: string;
    /** "accordion" has a grab handle. */
    type?: 'base' | 'accordion';
    canCloseBackdropPress?: boolean;
    backdrop?: boolean;
    /** The sheet fills the window below the status bar. */
    fullSize?: boolean;
    /** Points that the sheet slides, in place of its measured height. */
    sheetHeight?: number;
    hasHeader?: boolean;
    /** The content has a close button of its own, as the header does: the back key does the same. */
    hasCloseButton?: boolean;
    /**
     * Free space below the content: the device's inset or, without one, 34 design points. "exact", for sheets that end
     * with a button, leaves only the inset.
     */
    hasBottomInsets?: boolean | 'exact';
    hasBackground?: boolean;
    /** The sheet rises with the keyboard. */
    hasTextInput?: boolean;
    /** Content above the box that slides with it. */
    backdropContent?: ReactNode;
    /** Called by a tap on the grab handle. */
    onExpand?: () => void;
    children?: ReactNode;
  };

const createStyles = ({ adjustScale, basePadding, gray300 }: StyleValues) =>
  ({
    // Without a dimmed screen behind it, only a shadow tells a white sheet from a white page.
    shadow: { boxShadow: `0 ${adjustScale(-2)}px ${adjustScale(8)}px rgba(0, 0, 0, 0.1)` },
    box: { flexShrink: 1, borderTopLeftRadius: basePadding, borderTopRightRadius: basePadding },
    handleArea: {
      alignSelf: 'center',
      paddingTop: adjustScale(10),
      paddingBottom: adjustScale(2),
      paddingHorizontal: adjustScale(24),
    },
    handle: { width: adjustScale(32), height: adjustScale(4), borderRadius: 100, backgroundColor: gray300 },
  }) as const;

/** A sheet that slides up over the screen. Its owner turns `visible` off after `onClose`. */
export function KVBottomSheet(props: KVBottomSheetProps) {
  const { styles, adjustScale, windowHeight, white } = useResponsiveStyle(createStyles);
  const {
    ref,
    visible,
    type,
    canCloseBackdropPress,
    backdrop,
    fullSize = false,
    sheetHeight,
    hasHeader,
    hasCloseButton = hasHeader,
    hasBottomInsets = true,
    hasBackground = true,
    hasTextInput,
    backdropContent,
    children,
    onOpened,
    onClose,
    onExpand,
  } = props;
  const { top, bottom } = useSafeAreaInsets();
  const sheet = useSheet({ ref, visible, duration: BOTTOM_SHEET_ANIMATION_DURATION, onOpened, onClose });
  if (!visible) return null;
  const fullHeight = windowHeight - top;
  const isTall = fullSize || sheet.height > TALL_SHARE * (fullHeight - bottom);
  return (
    <SheetWindow
      sheet={sheet}
      distance={sheetHeight || (isTall ? Math.max(fullHeight, sheet.height) : sheet.height)}
      label={props.label ?? props.headerTitle}
      isDimmed={backdrop}
      canCloseBackdropPress={canCloseBackdropPress}
      hasCloseButton={hasCloseButton}
      hasTextInput={hasTextInput}
    >
      {backdropContent}
      <View
        style={[
          styles.box,
          { maxHeight: fullHeight },
          hasBackground && { backgroundColor: white },
          hasBackground && backdrop === false && styles.shadow,
          fullSize && { height: fullHeight },
          hasBottomInsets && {
            paddingBottom: bottom || (hasBottomInsets === 'exact' ? 0 : adjustScale(34)),
          },
        ]}
      >
        {type === 'accordion' && (
          <KVPressable
            accessibilityLabel="펼치기"
            accessible={!!onExpand}
            // Android's readers would stop at it all the same, because it has a label.
            importantForAccessibility={onExpand ? 'auto' : 'no'}
            disabled={!onExpand}
            onPress={onExpand}
            style={styles.handleArea}
          >
            <View style={styles.handle} />
          </KVPressable>
        )}
        {hasHeader && <BottomSheetHeader {...props} onClose={sheet.close} />}
        {children}
      </View>
    </SheetWindow>
  );
}
