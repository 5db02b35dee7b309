import { memo } from 'react';
import { View } from 'react-native';
import type { PushNotification } from '@/api/rest/account.types';
import { useThisMinute } from '@/core/clock';
import { plainText } from '@/core/format';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { timeAgo } from './timeAgo';

/**
 * By the server's categories, which are written without most vowels: "MRKTN" is marketing, "MNTNN_NTCN" a maintenance
 * notice, "VHCL_MNG" the car's management, "NTC" a notice.
 */
const NOTIFICATION_CATEGORY_ICONS: Record<string, IconKey> = {
  MRKTN: 'icon-notification-marketing-24',
  KAVRIN_MRKT: 'icon-notification-marketing-24',
  MNTNN_NTCN: 'icon-notification-service-24',
  VHCL_MNG: 'icon-notification-service-24',
  CONTS: 'icon-notification-service-24',
  DRIVING_AGENT: 'icon-notification-service-24',
  NTC: 'icon-notification-notice-24',
};

const createStyles = ({ adjustScale, basePadding }: StyleValues) =>
  ({
    row: {
      flexDirection: 'row',
      gap: adjustScale(12),
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(16),
    },
    icon: { width: adjustScale(24) },
    texts: { flex: 1, gap: adjustScale(4) },
    head: { flexDirection: 'row' },
    title: { flex: 1 },
    time: { minWidth: adjustScale(48) },
  }) as const;

type Props = { item: PushNotification; onPress: (item: PushNotification) => unknown };

export const NotificationItem = memo(function NotificationItem({ item, onPress }: Props) {
  const { title, body, sndngDt, isRead, appStngSe } = item;
  const { styles, gray400, gray500, green50, white } = useResponsiveStyle(createStyles);
  const icon = NOTIFICATION_CATEGORY_ICONS[appStngSe];
  const time = timeAgo(sndngDt, useThisMinute());
  return (
    <KVPressable onPress={() => onPress(item)} style={[styles.row, { backgroundColor: isRead ? white : green50 }]}>
      <View style={styles.icon}>{icon && <KVIcon icon={icon} />}</View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <KVText b5 weight="600" containerStyle={styles.title}>
            {plainText(title)}
          </KVText>
          <KVText dt1 color={gray400} textAlign="right" containerStyle={styles.time}>
            {time}
          </KVText>
        </View>
        <KVText b5 weight="400" color={gray500}>
          {plainText(body)}
        </KVText>
      </View>
    </KVPressable>
  );
});
