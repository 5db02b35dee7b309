export const menuKeys = {
  personal: {
    PUSH_NOTIFICATIONS: 'push_notifications',
    PUSH_NOTIFICATION_UNREAD_COUNT: 'push_notification_unread_count',
    readNotification: { getNotificationCount: 'getNotificationCount' },
  },
  public: {
    BANNERS: 'home_banners',
    LAYER_POPUP_BANNERS: 'layer_popup_banners',
    CUSTOMER_CENTER_NOTICES: 'customer_center_notices',
    CUSTOMER_CENTER_FAQ: 'customer_center_faq',
  },
} as const;
