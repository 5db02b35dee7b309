import type { ReactNode } from 'react';
import type { IconKey } from './assetRegistry';
import { KVIcon } from './KVIcon';
import { KVPressable } from './KVPressable';
import { KVText } from './KVText';
import { RowView } from './RowView';
import { type StyleValues, useResponsiveStyle } from './useResponsiveStyle';

type GNBMenuSectionItemProps = {
  menu: {
    icon: IconKey;
    menuText: string;
    /** Draws the content before the caret. */
    subComponent?: () => ReactNode;
  };
  onPress: () => unknown;
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: adjustScale(8),
      minHeight: adjustScale(56),
      paddingLeft: basePadding,
      paddingRight: adjustScale(16),
    },
    text: { flex: 1 },
  }) as const;

/** A row of a menu card. */
export function GNBMenuSectionItem({ menu, onPress }: GNBMenuSectionItemProps) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <KVPressable onPress={onPress} style={styles.row}>
      <KVIcon icon={menu.icon} />
      <KVText b4 numberOfLines={1} containerStyle={styles.text}>
        {menu.menuText}
      </KVText>
      <RowView gap={4}>
        {menu.subComponent?.()}
        <KVIcon icon="icon-caret-right-24" />
      </RowView>
    </KVPressable>
  );
}
