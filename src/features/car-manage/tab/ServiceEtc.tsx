import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { GNBMenuSectionItem } from '@/design-system/GNBMenuSectionItem';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { ServiceMenuItem } from '@/gates/shortcuts/serviceMenu';
import { useShortcutNavigation } from '@/gates/shortcuts/useShortcutNavigation';

const createStyles = ({ adjustScale, basePadding, gray50, white }: StyleValues) =>
  ({
    band: {
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(28),
      gap: adjustScale(16),
      backgroundColor: gray50,
    },
    card: { borderRadius: adjustScale(12), paddingVertical: adjustScale(8), backgroundColor: white },
  }) as const;

/** A list of further services. A row's shortcut may first ask for a sign-in, a car or a permission. */
export function ServiceEtc({ serviceList, style }: { serviceList: ServiceMenuItem[]; style?: StyleProp<ViewStyle> }) {
  const { styles } = useResponsiveStyle(createStyles);
  const { sendEvent } = useAnalytics();
  const { navigateByScreenTypes } = useShortcutNavigation();
  return (
    <View style={[styles.band, style]}>
      <KVText b3 weight="700">
        이런 서비스는 어때요?
      </KVText>
      <View style={styles.card}>
        {serviceList.map((menu) => (
          <GNBMenuSectionItem
            key={menu.navigationId}
            menu={menu}
            onPress={() => {
              if (menu.actionEvent) sendEvent(menu.actionEvent, menu.eventParams);
              return navigateByScreenTypes(menu.navigationId, menu.navigationType, menu.option);
            }}
          />
        ))}
      </View>
    </View>
  );
}
