import type { StyleProp, ViewStyle } from 'react-native';
import { KVIcon } from './KVIcon';
import { KVPressable, type KVPressableProps } from './KVPressable';
import { useResponsiveStyle } from './useResponsiveStyle';

type Props = Omit<KVPressableProps, 'style'> & { isSelected: boolean; style?: StyleProp<ViewStyle> };

/** A row to select: the selected one is green and ends with a check. */
export function ChoiceRow({ isSelected, style, children, ...pressableProps }: Props) {
  const { green50, white, adjustScale, basePadding } = useResponsiveStyle();
  const state =
    pressableProps.accessibilityRole === 'radio' ? { 'aria-checked': isSelected } : { 'aria-selected': isSelected };
  return (
    <KVPressable
      {...state}
      {...pressableProps}
      style={[
        { flexDirection: 'row', alignItems: 'center', gap: adjustScale(12), paddingHorizontal: basePadding },
        { backgroundColor: isSelected ? green50 : white },
        style,
      ]}
    >
      {children}
      {isSelected && <KVIcon icon="icon-check-green-24" />}
    </KVPressable>
  );
}
