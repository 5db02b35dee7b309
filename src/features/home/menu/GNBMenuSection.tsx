import { View } from 'react-native';
import { GNBMenuSectionItem } from '@/design-system/GNBMenuSectionItem';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { ServiceMenuItem } from '@/gates/shortcuts/serviceMenu';
import type { GnbMenuSection } from './useGnbMenuList';

const createStyles = () => {
  const { adjustScale, basePadding } = KVStyles();
  return {
    card: { borderRadius: adjustScale(12), paddingTop: adjustScale(20), paddingBottom: adjustScale(8) },
    header: { paddingHorizontal: basePadding, paddingBottom: adjustScale(4) },
  } as const;
};

type Props = GnbMenuSection & { onPress: (menu: ServiceMenuItem) => unknown };

export function GNBMenuSection({ header, menuList, onPress }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const { white } = useKVTheme();
  return (
    <View style={[styles.card, { backgroundColor: white }]}>
      <KVText b4 weight="700" accessibilityRole="header" containerStyle={styles.header}>
        {header}
      </KVText>
      {menuList.map((menu) => (
        <GNBMenuSectionItem key={menu.menuText} menu={menu} onPress={() => onPress(menu)} />
      ))}
    </View>
  );
}
