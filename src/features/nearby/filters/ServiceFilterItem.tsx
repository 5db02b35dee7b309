import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

const createStyles = ({ adjustScale, fullBorderRadius }: StyleValues) =>
  ({
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      borderRadius: fullBorderRadius,
      paddingVertical: adjustScale(6),
      paddingHorizontal: adjustScale(16),
    },
    withIcon: { paddingRight: adjustScale(12) },
  }) as const;

type Props = { title: string; hasIcon?: boolean; isActive: boolean; onPress: () => unknown };

export function ServiceFilterItem({ title, hasIcon, isActive, onPress }: Props) {
  const { styles, green500, gray100, gray900, white } = useResponsiveStyle(createStyles);
  return (
    <KVPressable
      aria-selected={isActive}
      pressedOpacity={1}
      onPress={onPress}
      style={[styles.chip, hasIcon && styles.withIcon, { backgroundColor: isActive ? green500 : gray100 }]}
    >
      <KVText b5 weight="600" color={isActive ? white : gray900}>
        {title}
      </KVText>
      {hasIcon && <KVIcon icon={isActive ? 'icon-caret-down-white-24' : 'icon-caret-down-24'} size={16} />}
    </KVPressable>
  );
}
