import { type ActionEventRow, adjust, click, gaWithAccount, mixpanel, mixpanelWithLogin } from '../columns';

/** The names are known outside the app and stay as they are, also where two trackers number a tab differently. */
export const homeEvents = {
  HOME_BUY_CAR_TAB_BANNER_CLICK: {
    ...click('home_banner_1'),
    ...gaWithAccount('banner_tab1'),
    ...mixpanelWithLogin('click_banner_homeTab1'),
  },
  HOME_MANAGE_TAB_BANNER_CLICK: {
    ...click('home_banner_2'),
    ...gaWithAccount('banner_tab2'),
    ...mixpanelWithLogin('click_banner_homeTab2'),
  },
  HOME_LIFE_TAB_BANNER_CLICK: {
    ...click('home_banner_3'),
    ...gaWithAccount('banner_tab3'),
    ...mixpanelWithLogin('click_banner_homeTab3'),
  },
  HOME_BANNER_CLICK: { ...adjust, ...mixpanelWithLogin('click_marketingBanner_buyCarHome') },
  HOME_NOTIFICATION_DETAIL_ITEM_CLICK: mixpanel('click_notification_list'),
  HOME_NOTIFICATION_CLICK: mixpanel('click_notification'),
  HOME_LEASE_OR_RENT_CLICK: mixpanelWithLogin('click_leaseOrRent_buyCarHome'),
  HOME_INSTALLMENT_OR_FULL_CLICK: mixpanelWithLogin('click_installmentOrFull_buyCarHome'),
  HOME_MATCHING_CLICK: mixpanelWithLogin('click_quoteRequest_buyCarHome'),
  QUOTE_REQUEST_2_CLICK: mixpanelWithLogin('click_quoteRequest2_buyCarHome'),
  HOME_CHAUFFEUR_CLICK: {
    ...click('home_tab1_driverS'),
    ...gaWithAccount('driverS_tab1'),
    ...mixpanelWithLogin('click_chauffeur_homeTab2'),
  },
  HOME_CHAUFFEUR_AUTO_LIFE_TAB_CLICK: {
    ...click('home_tab1_driverS'),
    ...gaWithAccount('driverS_tab1'),
    ...mixpanelWithLogin('click_chauffeur_homeTab3'),
  },
  HOME_AI_INSPECT_CLICK: {
    ...click('home_tab1_AI'),
    ...gaWithAccount('AI_tab1'),
    ...mixpanelWithLogin('click_aiInspection_homeTab2'),
  },
  HOME_AI_INSPECT_AUTO_LIFE_CLICK: {
    ...click('home_tab1_AI'),
    ...gaWithAccount('AI_tab1'),
    ...mixpanelWithLogin('click_aiInspection_homeTab3'),
  },
  HOME_CAR_MANAGE_MILEAGE_CLICK: {
    ...click('home_tab2_mileage'),
    ...gaWithAccount('mileage_tab2'),
    ...mixpanelWithLogin('click_mileage_homeTab2'),
  },
  HOME_CAR_MANAGE_DIARY_CLICK: {
    ...click('home_tab2_record'),
    ...gaWithAccount('record_tab2'),
    ...mixpanelWithLogin('click_carRecord_homeTab2'),
  },
  HOME_INSURANCE_REGIST_CLICK: {
    ...click('home_tab2_insu_add'),
    ...gaWithAccount('insu_add_tab2'),
    ...mixpanelWithLogin('click_addInsurance_homeTab2'),
  },
  HOME_CALL_EMERGENCY_CLICK: {
    ...click('home_tab2_insu_call'),
    ...gaWithAccount('insu_call_tab2'),
    ...mixpanel('click_callInsurance_homeTab2'),
  },
  HOME_CONNECTED_REMAIN_DISTANCE_CLICK: { ...click('home_tab2_c_drivable'), ...gaWithAccount('drivable_C_tab2') },
  HOME_CONNECTED_DIARY_CLICK: { ...click('home_tab2_c_record'), ...gaWithAccount('record_C_tab2') },
  HOME_CONNECTED_MILEAGE_CLICK: { ...click('home_tab2_c_mileage'), ...gaWithAccount('mileage_C_tab2') },
  HOME_MONTHLY_CHAUFFEUR_CLICK: { ...click('home_tab3_driverM'), ...gaWithAccount('driverM_tab3') },
  HOME_MONTHLY_MARKET_CLICK: { ...click('home_tab3_marketM'), ...gaWithAccount('marketM_tab3') },
  HOME_MARKET_PRODUCT_CLICK: {
    ...click('home_tab3_market'),
    ...gaWithAccount('market_tab3'),
    ...mixpanelWithLogin('click_market_homeTab3'),
  },
  HOME_ON_SITE_CAR_WASH_CLICK: {
    ...click('home_wash'),
    ...gaWithAccount('wash_home'),
    ...mixpanelWithLogin('click_visitWash_kavrinHome'),
  },
  HOME_CONTENTS_SHOW_MORE_CLICK: mixpanelWithLogin('click_moreContents_kavrinHome'),
  HOME_ON_SITE_MAINTENANCE_CLICK: { ...click('home_repair'), ...gaWithAccount('repair_home') },
  HOME_RENT_A_CAR_CLICK: {
    ...click('home_rent'),
    ...gaWithAccount('rent_home'),
    ...mixpanelWithLogin('click_rentACar_kavrinHome'),
  },
  HOME_CUSTOM_FINANCE_CLICK: { ...click('home_finance'), ...gaWithAccount('finance_home') },
  HOME_CUSTOM_INSURANCE_CLICK: {
    ...click('home_insu'),
    ...gaWithAccount('insu_home'),
    ...mixpanelWithLogin('click_customInsurance_homeTab1'),
  },
  HOME_CUSTOM_INSURANCE_MANAGE_TAB_CLICK: {
    ...click('home_insu'),
    ...gaWithAccount('insu_home'),
    ...mixpanelWithLogin('click_customInsurance_homeTab2'),
  },
  HOME_CUSTOM_INSURANCE_AUTO_LIFE_TAB_CLICK: {
    ...click('home_insu'),
    ...gaWithAccount('insu_home'),
    ...mixpanelWithLogin('click_customInsurance_homeTab3'),
  },
  HOME_SELL_CAR_CLICK: {
    ...click('home_sell'),
    ...gaWithAccount('sell_home'),
    ...mixpanelWithLogin('click_sellCar_homeTab1'),
  },
  HOME_SELL_CAR_MANAGE_TAB_CLICK: {
    ...click('home_sell'),
    ...gaWithAccount('sell_home'),
    ...mixpanelWithLogin('click_sellCar_homeTab2'),
  },
  HOME_SELL_CAR_AUTO_LIFE_TAB_CLICK: {
    ...click('home_sell'),
    ...gaWithAccount('sell_home'),
    ...mixpanelWithLogin('click_sellCar_homeTab3'),
  },
  HOME_SCRAP_CAR_CLICK: {
    ...click('home_junk'),
    ...gaWithAccount('junk_home'),
    ...mixpanelWithLogin('click_scrapCar_homeTab2'),
  },
  HOME_SCRAP_CAR_AUTO_LIFE_CLICK: {
    ...click('home_junk'),
    ...gaWithAccount('junk_home'),
    ...mixpanelWithLogin('click_scrapCar_homeTab3'),
  },
  HOME_NEARBY_SERVICE_GAS_CLICK: {
    ...click('home_map_gas'),
    ...gaWithAccount('map_gas_home'),
    ...mixpanel('click_service_kavrinHome'),
  },
  HOME_NEARBY_SERVICE_ELECTRIC_CLICK: {
    ...click('home_map_electric'),
    ...gaWithAccount('map_electric_home'),
    ...mixpanel('click_service_kavrinHome'),
  },
  HOME_NEARBY_SERVICE_HYDROGEN_CLICK: {
    ...click('home_map_hydrogen'),
    ...gaWithAccount('map_hydrogen_home'),
    ...mixpanel('click_service_kavrinHome'),
  },
  HOME_NEARBY_SERVICE_CAR_WASH_CLICK: {
    ...click('home_map_wash'),
    ...gaWithAccount('map_wash_home'),
    ...mixpanel('click_service_kavrinHome'),
  },
  HOME_NEARBY_SERVICE_MAINTENANCE_CLICK: {
    ...click('home_map_repair'),
    ...gaWithAccount('map_repair_home'),
    ...mixpanel('click_service_kavrinHome'),
  },
  HOME_NEARBY_SERVICE_CENTER_CLICK: {
    ...click('home_map_center'),
    ...gaWithAccount('map_center_home'),
    ...mixpanel('click_service_kavrinHome'),
  },
  HOME_NEARBY_SERVICE_TIRE_CLICK: {
    ...click('home_map_tire'),
    ...gaWithAccount('map_tire_home'),
    ...mixpanel('click_service_kavrinHome'),
  },
  HOME_POINT_CLICK: mixpanelWithLogin('click_point_kavrinHome'),
  HOME_COUPON_CLICK: mixpanelWithLogin('click_coupon_kavrinHome'),
  HOME_USE_HISTORY_CLICK: {
    ...click('home_history'),
    ...gaWithAccount('history_home'),
    ...mixpanelWithLogin('click_useHistory_kavrinHome'),
  },
  HOME_PAYMENT_CLICK: {
    ...click('home_payment'),
    ...gaWithAccount('payment_home'),
    ...mixpanelWithLogin('click_payment_kavrinHome'),
  },
  HOME_CAR_REGIST_CLICK: {
    ...click('home_addcar'),
    ...gaWithAccount('addcar_home'),
    ...mixpanelWithLogin('click_addCar_kavrinHome'),
  },
  HOME_CONTENTS_TV_CLICK: {
    ...click('home_contents_tv'),
    ...gaWithAccount('contents_tv_home'),
    ...mixpanelWithLogin('click_contents_kavrinHome'),
  },
  HOME_CONTENTS_MAGAZINE_CLICK: {
    ...click('home_contents_mag'),
    ...gaWithAccount('contents_mag_home'),
    ...mixpanelWithLogin('click_contents_kavrinHome'),
  },
  HOME_SIGN_IN_BUTTON_CLICK: { ...click('home_login'), ...mixpanel('click_login_kavrinHome') },
  HOME_REGISTED_CAR_BUTTON_CLICK: click('home_mycar'),
  HOME_TOP_TAB_BUY_CAR_CLICK: { ...click('home_tab1'), ...mixpanelWithLogin('click_tab_homeTab1') },
  HOME_TOP_TAB_MANAGE_CLICK: { ...click('home_tab2'), ...mixpanelWithLogin('click_tab_homeTab2') },
  HOME_TOP_TAB_AUTO_LIFE_CLICK: { ...click('home_tab3'), ...mixpanelWithLogin('click_tab_homeTab3') },
  HOME_HEADER_CONNECTED_CLICK: mixpanel('click_connected_kavrinhome'),
  HOME_IMPORTED_CAR_ESTIMATION_TILE_CLICK: mixpanelWithLogin('click_importedCarQuote_kavrinHome'),
  HOME_IMMEDIATELY_CAR_TILE_CLICK: mixpanelWithLogin('click_immediatePurchase_kavrinHome'),

  BOTTOM_TAB_NEW_CAR_CLICK: {
    ...click('gnb_buynew'),
    ...gaWithAccount('buynew_gnb'),
    ...mixpanelWithLogin('click_buyCar_gnb'),
  },
  BOTTOM_TAB_CAR_MANAGE_CLICK: mixpanelWithLogin('click_carManage_gnb'),
  BOTTOM_TAB_CONTENTS_CLICK: {
    ...click('gnb_contents'),
    ...gaWithAccount('contents_gnb'),
    ...mixpanelWithLogin('click_contents_gnb'),
  },
  BOTTOM_TAB_GNB_CLICK: { ...click('gnb_menu'), ...gaWithAccount('menu_gnb'), ...mixpanelWithLogin('click_all_gnb') },
  BOTTOM_TAB_HOME_CLICK: { ...click('gnb_home'), ...gaWithAccount('home_gnb'), ...mixpanelWithLogin('click_home_gnb') },
  BOTTOM_TAB_MARKET_CLICK: {
    ...click('gnb_market'),
    ...gaWithAccount('market_gnb'),
    ...mixpanelWithLogin('click_market_gnb'),
  },
} satisfies Record<string, ActionEventRow>;
