import { useCallback } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { PushNotification } from '@/api/rest/account.types';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVText } from '@/design-system/KVText';
import { PagedList } from '@/design-system/PagedList';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { openMessageLink } from '@/gates/links/deeplink';
import { DeviceNotificationPrompt } from './DeviceNotificationPrompt';
import { NotificationItem } from './NotificationItem';
import { useNotification } from './useNotification';

/** The inbox: the messages of the last 90 days. */
export default function HomeNotificationScreen() {
  const { adjustScale, gray50, gray400, white } = useResponsiveStyle();
  const { notificationList, updateReadState } = useNotification();
  const { sendEvent } = useAnalytics();
  const hasRows = !!notificationList.rows?.length;

  const openNotification = useCallback(
    (item: PushNotification) => {
      const { ntcnDetailHstryId, title, sndngDt, linkPath } = item;
      void updateReadState(item);
      sendEvent('HOME_NOTIFICATION_DETAIL_ITEM_CLICK', {
        mixpanel: {
          eventParams: {
            notification_id: ntcnDetailHstryId,
            notification_title: title,
            notification_sent_date: sndngDt,
          },
        },
      });
      openMessageLink(linkPath);
    },
    [sendEvent, updateReadState],
  );
  return (
    <SubScreenView paddingDisabled style={{ backgroundColor: hasRows ? gray50 : white }}>
      <PagedList
        list={notificationList}
        errorSubject="알림을"
        keyOf={({ ntcnDetailHstryId }) => ntcnDetailHstryId}
        renderRow={(item) => <NotificationItem item={item} onPress={openNotification} />}
        onEndReachedThreshold={0.5}
        bounces={hasRows}
        emptyContent={
          <KVEmptyContents
            emptyIcon="icon-empty-contents-80"
            emptyDescription="받은 알림이 없습니다"
            style={{ backgroundColor: white }}
          />
        }
        footer={
          hasRows && (
            <KVText b5 color={gray400} textAlign="center" containerStyle={{ paddingVertical: adjustScale(20) }}>
              최근 90일 동안의 알림만 확인할 수 있어요.
            </KVText>
          )
        }
      />
      <DeviceNotificationPrompt />
    </SubScreenView>
  );
}
