import type { StyleProp, ViewStyle } from 'react-native';
import { KVPressable, type KVPressableProps } from '@/design-system/KVPressable';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

/** The frame of a choice; green when it is selected. */
export function useFrame(isSelected: boolean): ViewStyle {
  const { adjustScale, green500, gray100, white } = useResponsiveStyle();
  return {
    borderWidth: 1,
    borderRadius: adjustScale(8),
    borderColor: isSelected ? green500 : gray100,
    backgroundColor: white,
  };
}

type Props = Omit<KVPressableProps, 'style'> & { isSelected: boolean; style?: StyleProp<ViewStyle> };

export const FramedCard = ({ isSelected, style, ...card }: Props) => (
  <KVPressable aria-selected={isSelected} {...card} style={[useFrame(isSelected), style]} />
);
