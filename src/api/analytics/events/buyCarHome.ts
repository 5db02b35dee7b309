import { type ActionEventRow, adjust, mixpanel, mixpanelWithLogin } from '../columns';

/** The names are known outside the app, so they keep their spelling, such as "grenadior". */
export const buyCarHomeEvents = {
  CURATION_BUY_CAR_HOME_CLICK: { ...adjust, ...mixpanel('click_curation_buyCarHome') },
  GRENADIER_KAVRIN_HOME_CLICK: mixpanelWithLogin('click_grenadier_kavrinHome'),
  CLICK_QUICK_CONSULTING: mixpanel('click_quick'),
  QUICK_CONSULTING_REQUEST_COMPLETE_VIEW: mixpanel('view_quickRequestComplete'),
  CONSULTING_REQUEST_QUOTE_REQUEST_VIEW: adjust,
  CONSULTING_REQUEST_INSTALLMENT_OR_FULL_VIEW: adjust,
  CONSULTING_REQUEST_LEASE_OR_RENT_VIEW: adjust,
  CONSULTING_REQUEST_IMMEDIATE_PURCHASE_VIEW: adjust,
  INSTALLMENT_OR_FULL_CLICK: adjust,
  LEASE_OR_RENT_CLICK: adjust,
  QUOTE_REQUEST_CLICK: adjust,
  BRAND_SHOWCASE_BUY_CAR_HOME_CLICK: { ...adjust, ...mixpanel('click_brandShowcase_buyCarHome') },
  VIEW_ALL_BOOKMARK_CAR_CLICK: mixpanel('click_viewAllBookmarkCar'),
  BOOKMARK_CAR_CLICK: mixpanel('click_bookmarkCar'),
  IMMEDIATE_PURCHASE_BUY_CAR_HOME_CLICK: { ...adjust, ...mixpanel('click_immediatePurchase_buyCarHome') },
  INQUIRY_DONE_CLICK: mixpanel('click_inquiryDone'),

  GRENADIER_TAB_CLICK: mixpanel('click_tab_grenadier'),
  GRENADIER_TEST_DRIVE_CLICK: mixpanel('click_testdrive_grenadier'),
  GRENADIER_CATALOG_IN_MAIN_CLICK: mixpanel('click_catalog_grenadior'),
  GRENADIER_CATALOG_IN_SPEC_TAB_CLICK: mixpanel('click_catalog_specTab'),
  GRENADIER_360_VIEW_CLICK: mixpanel('click_360view_grenadier'),
  GRENADIER_SINGLE_ANGLE_SLIDE: mixpanel('slide_angle_grenadier'),
  GRENADIER_EXTERIOR_SLIDE: mixpanel('slide_exterior_grenadier'),
  GRENADIER_INTERIOR_SLIDE: mixpanel('slide_interior_grenadier'),
  GRENADIER_CATALOG_DOWNLOAD_CLICK: mixpanel('click_download_catalogTab'),
  GRENADIER_CATALOG_SCROLL: mixpanel('scroll_catalogTab'),
  DOMESTIC_CAR_EVENT_BUTTON_CLICK: adjust,
  GRENADIER_SPEC_SCROLL: mixpanel('scroll_specTab'),
  GRENADIER_ALERT_BUTTON_CLICK: mixpanel('click_alert_grenadier'),
  // The same event as `GRENADIER_KAVRIN_HOME_CLICK`, without the sign-in status.
  GRENADIER_HOME_CLICK: mixpanel('click_grenadier_kavrinHome'),
} satisfies Record<string, ActionEventRow>;
