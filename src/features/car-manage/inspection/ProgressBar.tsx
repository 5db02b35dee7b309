import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { color: string; percentage: number | null; style?: StyleProp<ViewStyle> };

export function ProgressBar({ color, percentage, style }: Props) {
  const { gray100, adjustScale } = useResponsiveStyle();
  const bar = { height: adjustScale(8), borderRadius: adjustScale(4) };
  const width = `${Math.min(Math.max(percentage ?? 0, 0), 100)}%` as const;
  return (
    <View aria-hidden style={[bar, { backgroundColor: gray100, overflow: 'hidden' }, style]}>
      <View style={[bar, { backgroundColor: color, width }]} />
    </View>
  );
}
