import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useKVStyles } from './scaling';
import { useKVTheme } from './theme';

type KVDividerProps = {
  type?: 'horizontal' | 'vertical';
  /** Thickness of a horizontal divider, length of a vertical one, in design points. */
  size: number;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

export function KVDivider({ type = 'horizontal', size, color, containerStyle }: KVDividerProps) {
  const { gray50 } = useKVTheme();
  const { adjustScale } = useKVStyles();
  // Stretched, because 100% of the width would not leave room for margins.
  const widthStyle = type === 'vertical' ? { width: adjustScale(1) } : ({ alignSelf: 'stretch' } as const);
  return (
    <View style={[{ ...widthStyle, height: adjustScale(size), backgroundColor: color ?? gray50 }, containerStyle]} />
  );
}
