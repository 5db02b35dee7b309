import type { StyleProp, ViewStyle } from 'react-native';
import { KVText } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';

type Props = { label: string; containerStyle?: StyleProp<ViewStyle> };

export const FuelTypeLabel = ({ label, containerStyle }: Props) => (
  <KVText b5 weight="700" color={useKVTheme().gray500} accessibilityRole="header" containerStyle={containerStyle}>
    {label}
  </KVText>
);
