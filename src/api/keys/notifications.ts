export const notificationsKeys = {
  personal: {
    PUSH_NOTIFICATIONS: 'push_notifications',
    PUSH_NOTIFICATION_UNREAD_COUNT: 'push_notification_unread_count',
    readNotification: { getNotificationCount: 'getNotificationCount' },
  },
  public: {},
} as const;
