export const paymentKeys = {
  personal: {
    PAYMENT_HISTORIES: 'payment_histories',
    CURRENT_POINT: 'current_point',
    POINT_ACCUMULATE_LIST: 'point_accumulate_list',
    DISAPPEAR_SCHEDULED_POINT: 'disappear_scheduled_point',
    COUPON_LIST: 'coupon_list',
    CREDIT_CARD_LIST: 'credit_card_list',
    PAYMENT_CARD_LIST: 'payment_card_list',
  },
  public: {},
} as const;
