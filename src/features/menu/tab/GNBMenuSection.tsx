import { View } from 'react-native';
import { GNBMenuSectionItem } from '@/design-system/GNBMenuSectionItem';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { ServiceMenuItem } from '@/gates/shortcuts/serviceMenu';
import type { GnbMenuSection } from './useGnbMenuList';

const createStyles = ({ adjustScale, basePadding, white }: StyleValues) =>
  ({
    card: {
      borderRadius: adjustScale(12),
      paddingTop: adjustScale(20),
      paddingBottom: adjustScale(8),
      backgroundColor: white,
    },
    header: { paddingHorizontal: basePadding, paddingBottom: adjustScale(4) },
  }) as const;

type Props = GnbMenuSection & { onPress: (menu: ServiceMenuItem) => unknown };

export function GNBMenuSection({ header, menuList, onPress }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.card}>
      <KVText b4 weight="700" accessibilityRole="header" containerStyle={styles.header}>
        {header}
      </KVText>
      {menuList.map((menu) => (
        <GNBMenuSectionItem key={menu.menuText} menu={menu} onPress={() => onPress(menu)} />
      ))}
    </View>
  );
}
