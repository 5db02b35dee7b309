import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';

type Props = { activeIcon: IconKey; defaultIcon: IconKey; labelText: string; focused: boolean };

const createStyles = ({ adjustScale, 'primary-green500': primaryGreen500 }: StyleValues) =>
  ({
    column: { alignItems: 'center' },
    badge: {
      position: 'absolute',
      top: adjustScale(-3),
      left: adjustScale(15),
      paddingHorizontal: adjustScale(4),
      paddingVertical: adjustScale(3),
      borderRadius: adjustScale(24),
      backgroundColor: primaryGreen500,
    },
    badgeText: { fontSize: adjustScale(8), lineHeight: adjustScale(8.5) },
  }) as const;

export function KVBottomTabIcon({ activeIcon, defaultIcon, labelText, focused }: Props) {
  const { styles, gray900, gray600 } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.column}>
      <KVIcon icon={focused ? activeIcon : defaultIcon} size={24} />
      <KVText dt2 weight={focused ? '700' : '500'} color={focused ? gray900 : gray600}>
        {labelText}
      </KVText>
    </View>
  );
}

export function DrivingAgentBottomTabIcon({ isUsingDrivingAgent, ...icon }: Props & { isUsingDrivingAgent: boolean }) {
  const { styles, white } = useResponsiveStyle(createStyles);
  return (
    <View style={styles.column}>
      <KVBottomTabIcon {...icon} />
      {isUsingDrivingAgent && (
        <View style={styles.badge}>
          <KVText weight="700" color={white} style={styles.badgeText}>
            이용중
          </KVText>
        </View>
      )}
    </View>
  );
}
