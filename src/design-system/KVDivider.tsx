import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useKVStyles } from './scaling';
import { useKVTheme } from './theme';

type KVDividerProps = {
  type?: 'horizontal' | 'vertical';
  /** Height in design points; a horizontal one is as wide as its place, a vertical one a line. */
  size: number;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

export function KVDivider({ type = 'horizontal', size, color, containerStyle }: KVDividerProps) {
  const { gray50 } = useKVTheme();
  const { adjustScale } = useKVStyles();
  // Stretched, it also keeps a margin.
  const across = type === 'vertical' ? { width: adjustScale(1) } : ({ alignSelf: 'stretch' } as const);
  return <View style={[{ ...across, height: adjustScale(size), backgroundColor: color ?? gray50 }, containerStyle]} />;
}
