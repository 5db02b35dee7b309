import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { readNotificationQuery } from '@/api/queries/readNotification';
import { useUser } from '@/core/atoms';
import { push } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';

const ENTRY_POINTS = {
  newCarBuy: { color: 'white', page: '내차구매 홈' },
  carManage: { color: 'gray900', page: '차량관리 홈' },
} as const;

/** The bell that opens the inbox. It has a dot while there are unread notices. */
export function NotificationIconButton({ entryPoint }: { entryPoint: keyof typeof ENTRY_POINTS }) {
  const { isSignedIn } = useUser();
  const { data } = useQuery({ ...readNotificationQuery.getNotificationCount(), enabled: isSignedIn });
  const { sendEvent } = useAnalytics();
  const theme = useKVTheme();
  const { color, page } = ENTRY_POINTS[entryPoint];
  const size = useKVStyles().adjustScale(4);
  if (!isSignedIn) return null;
  const hasUnread = !!data?.payload;
  return (
    <View>
      <KVIconButton
        icon="icon-notification-24"
        color={theme[color]}
        label={hasUnread ? '알림, 읽지 않은 알림 있음' : '알림'}
        onPress={() => {
          push('HomeNotification');
          sendEvent('HOME_NOTIFICATION_CLICK', { mixpanel: { eventParams: { entryPoint_page: page } } });
        }}
      />
      {hasUnread && (
        <View
          style={{
            position: 'absolute',
            top: 0,
            right: 0,
            width: size,
            height: size,
            borderRadius: size / 2,
            backgroundColor: theme['primary-green500'],
          }}
        />
      )}
    </View>
  );
}
