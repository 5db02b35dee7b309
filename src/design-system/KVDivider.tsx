import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useResponsiveStyle } from './useResponsiveStyle';

type KVDividerProps = {
  type?: 'horizontal' | 'vertical';
  /** Thickness of a horizontal divider, length of a vertical one, in design points. */
  size: number;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

export function KVDivider({ type = 'horizontal', size, color, containerStyle }: KVDividerProps) {
  const { gray50, adjustScale } = useResponsiveStyle();
  // Stretched, because 100% of the width would not leave room for margins.
  const widthStyle = type === 'vertical' ? { width: adjustScale(1) } : ({ alignSelf: 'stretch' } as const);
  return (
    <View style={[{ ...widthStyle, height: adjustScale(size), backgroundColor: color ?? gray50 }, containerStyle]} />
  );
}
