import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { KVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { activeIcon: IconKey; defaultIcon: IconKey; labelText: string; focused: boolean };

const createStyles = () => {
  const { adjustScale } = KVStyles();
  return {
    column: { alignItems: 'center' },
    badge: {
      position: 'absolute',
      top: adjustScale(-3),
      left: adjustScale(15),
      paddingHorizontal: adjustScale(4),
      paddingVertical: adjustScale(3),
      borderRadius: adjustScale(24),
    },
    badgeText: { fontSize: adjustScale(8), lineHeight: adjustScale(8.5) },
  } as const;
};

export function KVBottomTabIcon({ activeIcon, defaultIcon, labelText, focused }: Props) {
  const { styles } = useResponsiveStyle(createStyles);
  const theme = useKVTheme();
  return (
    <View style={styles.column}>
      <KVIcon icon={focused ? activeIcon : defaultIcon} size={24} />
      <KVText dt2 weight={focused ? '700' : '500'} color={focused ? theme.gray900 : theme.gray600}>
        {labelText}
      </KVText>
    </View>
  );
}

export function DrivingAgentBottomTabIcon({ isUsingDrivingAgent, ...icon }: Props & { isUsingDrivingAgent: boolean }) {
  const { styles } = useResponsiveStyle(createStyles);
  const theme = useKVTheme();
  return (
    <View style={styles.column}>
      <KVBottomTabIcon {...icon} />
      {isUsingDrivingAgent && (
        <View style={[styles.badge, { backgroundColor: theme['primary-green500'] }]}>
          <KVText weight="700" color={theme.white} style={styles.badgeText}>
            이용중
          </KVText>
        </View>
      )}
    </View>
  );
}
