import type { StyleProp, ViewStyle } from 'react-native';
import { KVPressable, type KVPressableProps } from './KVPressable';
import { KVText, type KVTextProps, type TextSize } from './KVText';
import { RowView } from './RowView';
import { useResponsiveStyle } from './useResponsiveStyle';

export type KVButtonProps = Omit<KVTextProps, 'size' | 'color' | 'onPress' | 'disabled' | 'children'> & {
  text?: string;
  size?: 'full-width' | 'padding-width';
  onPress?: () => unknown;
  disabled?: boolean;
  isLoading?: boolean;
  isIrreversible?: KVPressableProps['isIrreversible'];
  color?: string;
  disabledColor?: string;
  textColor?: string;
  textSize?: TextSize;
  buttonStyle?: StyleProp<ViewStyle>;
};

/** The wide button for the main action. Other properties go to its label. */
export function KVButton(props: KVButtonProps) {
  const {
    text,
    size = 'full-width',
    onPress,
    disabled = false,
    isLoading = false,
    isIrreversible,
    color,
    disabledColor,
    textColor,
    textSize,
    containerStyle,
    buttonStyle,
    ...label
  } = props;
  const { green200, green500, green600, white, adjustScale } = useResponsiveStyle();
  const background = disabled ? (disabledColor ?? green200) : (color ?? green500);
  // With `isLoading` the button is always dark green; while a press waits for its promise, it keeps the caller's
  // colour.
  const busyBackground = isLoading ? green600 : (color ?? green600);
  return (
    <RowView style={[{ backgroundColor: white }, containerStyle]}>
      <KVPressable
        accessibilityLabel={text}
        isBusy={isLoading}
        disabled={disabled}
        isIrreversible={isIrreversible}
        onPress={onPress}
        style={({ isWaiting }) => [
          {
            flex: 1,
            alignItems: 'center',
            backgroundColor: isWaiting ? busyBackground : background,
            paddingVertical: adjustScale(size === 'full-width' ? 18 : 14),
          },
          size === 'padding-width' && { borderRadius: adjustScale(8) },
          buttonStyle,
        ]}
      >
        <KVText color={textColor ?? white} size={textSize} weight="700" {...label}>
          {text}
        </KVText>
      </KVPressable>
    </RowView>
  );
}
