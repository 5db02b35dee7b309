import { queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry } from '../queryKeys';
import { account } from '../rest/account';

/** Only counts the notifications, in spite of its name: the inbox reads them and marks them as read. */
const readNotificationApi = { getNotificationCount: account.getPushNotificationUnreadCount };

/** The number of unread notifications, for the bell. */
export const readNotificationQuery = {
  getNotificationCount: () =>
    queryOptions({
      queryKey: [queryKeyRegistry.PUSH_NOTIFICATION_UNREAD_COUNT],
      queryFn: () => readNotificationApi.getNotificationCount(),
    }),
};
