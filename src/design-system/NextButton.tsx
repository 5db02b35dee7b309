import type { StyleProp, ViewStyle } from 'react-native';
import { KVButton, type KVButtonProps } from './KVButton';
import { useResponsiveStyle } from './useResponsiveStyle';

type NextButtonProps = Pick<KVButtonProps, 'text' | 'onPress' | 'disabled' | 'isLoading' | 'isIrreversible'> & {
  /** White with a green border, for the less important of two buttons. */
  isBorderButton?: boolean;
  hasTopBorderLine?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
};

/** The bar with the button to the next step, at the bottom of a screen: 80 design points high without its line. */
export function NextButton(props: NextButtonProps) {
  const { isBorderButton = false, hasTopBorderLine = true, containerStyle, buttonStyle, ...button } = props;
  const { gray100, green500, white, adjustScale, basePadding } = useResponsiveStyle();
  const hasBorder = isBorderButton && !button.disabled;
  return (
    <KVButton
      {...button}
      size="padding-width"
      color={hasBorder ? white : green500}
      textColor={hasBorder ? green500 : white}
      containerStyle={[
        { paddingHorizontal: basePadding, paddingVertical: adjustScale(12) },
        hasTopBorderLine && { borderTopWidth: 1, borderTopColor: gray100 },
        containerStyle,
      ]}
      buttonStyle={[
        hasBorder && { borderWidth: 1, borderColor: green500, paddingVertical: adjustScale(14) - 1 },
        buttonStyle,
      ]}
    />
  );
}
