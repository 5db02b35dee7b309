import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVStyles } from './scaling';
import { useKVTheme } from './theme';

export type KVDividerProps = {
  type?: 'horizontal' | 'vertical';
  /** Height in design points; a horizontal one is as wide as its place, a vertical one a line. */
  size: number;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

export function KVDivider({ type = 'horizontal', size, color, containerStyle }: KVDividerProps) {
  const { gray50 } = useKVTheme();
  const { adjustScale } = KVStyles();
  const width = type === 'vertical' ? adjustScale(1) : '100%';
  return <View style={[{ width, height: adjustScale(size), backgroundColor: color ?? gray50 }, containerStyle]} />;
}
