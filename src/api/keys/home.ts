export const homeKeys = {
  personal: {},
  public: {
    BANNERS: 'home_banners',
    LAYER_POPUP_BANNERS: 'layer_popup_banners',
    CUSTOMER_CENTER_NOTICES: 'customer_center_notices',
    CUSTOMER_CENTER_FAQ: 'customer_center_faq',
  },
} as const;
