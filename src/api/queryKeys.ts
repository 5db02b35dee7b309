/**
 * The names under which server data is cached. A key is a list: one of these texts, then the values that the data
 * depends on. Invalidating by the text alone reaches every entry that begins with it.
 */
export const queryKeyRegistry = {
  // Account and agreements
  USER_PROFILE: 'user_account_profile',
  USER_NOTIFICATION_SETTING: 'user_notification_setting',
  USER_SETTING: 'user_setting',
  JOB_LIST: 'job_list',
  AGREEMENT_LIST: 'agreement_list',
  USER_AGREEMENT_LIST: 'user_agreement_list',

  // Payments
  PAYMENT_HISTORIES: 'payment_histories',
  CURRENT_POINT: 'current_point',
  POINT_ACCUMULATE_LIST: 'point_accumulate_list',
  DISAPPEAR_SCHEDULED_POINT: 'disappear_scheduled_point',
  COUPON_LIST: 'coupon_list',
  CREDIT_CARD_LIST: 'credit_card_list',
  PAYMENT_CARD_LIST: 'payment_card_list',

  // Home, notifications and customer centre
  PUSH_NOTIFICATIONS: 'push_notifications',
  PUSH_NOTIFICATION_UNREAD_COUNT: 'push_notification_unread_count',
  BANNERS: 'home_banners',
  LAYER_POPUP_BANNERS: 'layer_popup_banners',
  CUSTOMER_CENTER_NOTICES: 'customer_center_notices',
  CUSTOMER_CENTER_FAQ: 'customer_center_faq',

  // My car and insurance
  INSURANCE_COMPANIES: 'insurance_companies',
  MY_CAR_LIST: 'registed_my_car_list',
  MY_SPONSORED_INSURANCE_INFO: 'my_sponsored_insurance_info',
  MY_SPONSORED_INSURANCE_EMERGENCY_INFO: 'my_sponsored_insurance_emergency_info',
  MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT: 'my_sponsored_insurance_hicar_cnt',
  RENEW_INSURANCE_INFO: 'renew_insurance_info',
  RESEARCH_CAR_BY_OWNER: 'owner_car_info',
  RESEARCH_CAR_DETAIL_BY_OWNER: 'owner_car_info_detail',
  VEHICLE_BRANDS: 'vehicle_brands',
  VEHICLE_MODELS: 'vehicle_models',
  VEHICLE_GRADES: 'vehicle_grades',

  // Nearby services and fuel prices
  GAS_STATION_LIST: 'gas_station_list',
  CAR_SERVICE_SHOP_LIST: 'car_service_shop_list',
  SERVICE_CENTER_BRAND_LIST: 'service_center_brand_list',
  GAS_STATION_LIKE_LIST: 'gas_station_like_list',
  CAR_SERVICE_SHOP_LIKE_LIST: 'car_service_shop_like_list',
  REGIST_GAS_STATION_LIKE: 'regist_gas_station_like',
  REGIST_CAR_SERVICE_SHOP_LIKE: 'regist_car_service_shop_like',
  REMOVE_GAS_STATION_LIKE: 'remove_gas_station_like',
  REMOVE_CAR_SERVICE_SHOP_LIKE: 'remove_car_service_shop_like',
  GAS_AVERAGE_PRICE: 'gas_average_price',
  NEARBY_GAS_STATION_LIST: 'near_by_gas_station_list',
  GAS_MIN_PRICE: 'gas_min_price',

  // AI damage estimate
  VEHICLE_INSPECTION_HISTORIES: 'vehicle_inspection_histories',
  VEHICLE_INSPECTION_ESTIMATION_SUMMARY: 'vehicle_inspection_estimation_summary',
  VEHICLE_INSPECTION_ESTIMATION_DETAIL: 'vehicle_inspection_estimation_detail',

  // Car management
  CAR_DRIVING_DISTANCE: 'car_driving_distance',
  CAR_EXPENSE: 'car_expense',
  CAR_REPAIR: 'car_repair',
  DRIVING_LOG: 'driving_log',
  DRIVING_LOG_DETAIL: 'driving_log_detail',
  DRIVING_LOG_COUNT: 'driving_log_count',
  VERIFY_DRIVING_LOG: 'verify_driving_log',
  CONNECTED_CUMULATIVE_MILEAGE: 'connected_cumulative_mileage',
  CONNECTED_REMAIN_MILEAGE: 'connected_remain_mileage',
  CAR_POSSIBLE_DISTANCE: 'car_possible_distance',
  CAR_POSSIBLE_EXCEPT_TODAY_DISTANCE: 'car_possible_except_today_distance',
  INSPECTION_LIST: 'inspection_list',
  INSPECTION_DETAIL: 'inspection_detail',

  // Expenditure log
  EXPENDITURE_LOG_LIST: 'expenditure_log_list',
  EXPENDITURE_LOG_DETAIL: 'expenditure_log_detail',
  EXPENDITURE_LOG_TOTAL_AMOUNT: 'expenditure_log_total_amount',
  EXPENDITURE_LOG_MONTHLY_STATISTICS: 'expenditure_log_monthly_statistics',
  EXPENDITURE_LOG_BEST_STATISTICS: 'expenditure_log_best_statistics',
  EXPENDITURE_LOG_AUTO_REGISTER_COUNT: 'expenditure_log_auto_register_count',

  // Contents
  CONTENTS_HOME_LIST: 'contents_home_list',
  CONTENTS_RADIO_LIST: 'contents_radio_list',
  CONTENTS_MAGAZINE_LIST: 'contents_magazine_list',
  CONTENTS_TV_LIST: 'contents_tv_list',
  CONTENTS_TOP3_LIST: 'contents_top3_list',
  CONTENTS_DETAIL: 'contents_detail',
  CONTENTS_RADIO_PLAYLIST: 'contents_radio_playlist',
  CONTENTS_CATEGORY_LIST: 'contents_category_list',
  CONTENTS_TAG_LIST: 'contents_tag_list',

  // New car
  CONSULTING_REVIEW_LIST: 'consulting_review_list',
  NEW_CAR_BRAND_LIST: 'new_car_brand_list',
  NEW_CAR_MODEL_LIST: 'new_car_model_list',
  NEW_CAR_GRADE_LIST: 'new_car_grade_list',
  NEW_CAR_GRADE_DETAIL: 'new_car_grade_detail',
  NEW_CAR_MATCHING_REQUEST_LIST: 'new_car_matching_request_list',
  NEW_CAR_MATCHING_REQUEST_DETAIL: 'new_car_matching_request_detail',
  NEW_CAR_MATCHING_SUGGESTION_LIST: 'new_car_matching_suggestion_list',
  NEW_CAR_SUGGESTION_DETAIL: 'new_car_suggestion_detail',
  NEW_CAR_DEALER_INFO: 'new_car_dealer_info',
  NEW_CAR_DEALER_DETAIL: 'new_car_dealer_detail',
  NEW_CAR_CONSULTING_REQUEST_LIST: 'new_car_consulting_request_list',
  NEW_CAR_CONSULTING_REQUEST_DETAIL: 'new_car_consulting_request_detail',
  NEW_CAR_SALE_CAR_LEASE_RENT_LIST: 'new_car_sale_car_lease_rent_list',
  NEW_CAR_SALE_CAR_INSTALLMENT_PAY_IN_FULL_LIST: 'new_car_sale_car_installment_pay_in_full_list',
  NEW_CAR_SALE_CAR_DETAIL_MAIN: 'new_car_sale_car_detail_main',
  NEW_CAR_SALE_CAR_DETAIL: 'new_car_sale_car_detail',
  NEW_CAR_SALE_CAR_DETAIL_LIST: 'new_car_sale_car_detail_list',
  NEW_CAR_POPULAR_MATCHING_CAR_LIST: 'new_car_popular_matching_car_list',
  NEW_CAR_SUGGESTION_COUNT: 'new_car_suggestion_count',
  NEW_CAR_USER_NEW_SUGGESTION_COUNT: 'new_car_user_new_suggestion_count',
  NEW_CAR_POPULAR_SALE_CAR_LIST: 'new_car_popular_sale_car_list',
  NEW_CAR_WRITING_MATCHING_REQUEST: 'new_car_writing_matching_request',
  NEW_CAR_MATCHING_REQUEST_WITHOUT_CONSULTING: 'new_car_matching_request_without_consulting',
  NEW_CAR_SHOW_BANNER: 'new_car_show_banner',
  NEW_CAR_COLOR_LIST: 'new_car_color_list',
  NEW_CAR_OPTION_LIST: 'new_car_option_list',
  NEW_CAR_OPTION_COUNT: 'new_car_option_count',
  NEW_CAR_MATCHING_SUGGESTION_COUNT: 'NEW_CAR_MATCHING_SUGGESTION_COUNT',
  NEW_CAR_MATCHING_HISTORY_COUNT: 'NEW_CAR_MATCHING_HISTORY_COUNT',
  NEW_CAR_RECENT_VIEW_CAR: 'NEW_CAR_RECENT_VIEW_CAR',

  // Chauffeur service
  DRIVING_AGENT_USAGE: 'driving_agent_usage',
  DRIVING_AGENT_USAGE_DETAIL: 'driving_agent_usage_detail',
  DRIVING_AGENT_FAVORITE_PLACE: 'DRIVING_AGENT_FAVORITE_PLACE',
  DRIVING_AGENT_RECENT_SEARCH_KEYWORD: 'DRIVING_AGENT_RECENT_SEARCH_KEYWORD',
  DRIVING_AGENT_CALL_STANDARD_PRICE: 'DRIVING_AGENT_CALL_STANDARD_PRICE',
  DRIVING_AGENT_CALL_STATUS: 'DRIVING_AGENT_CALL_STATUS',
  DRIVING_AGENT_AUTH_DATA: 'DRIVING_AGENT_AUTH_DATA',
  DRIVING_AGENT_TERMS_DATA: 'DRIVING_AGENT_TERMS_DATA',
  TMAP_SEARCH_POI_ADDRESS: 'TMAP_SEARCH_POI_ADDRESS',
  TMAP_ROUTE_DATA: 'TMAP_ROUTE_DATA',

  // The queries of `queries/`
  recommendCar: { getRecommendList: 'getRecommendList' },
  readNotification: { getNotificationCount: 'getNotificationCount' },
  applyInstantDelivery: { getCarList: 'getCarList', getCarDetail: 'getCarDetail' },
  newCarQuery: { getBrandModelList: 'getBrandModelList' },
  matchingQuery: { getSuggestionCount: 'getSuggestionCount' },
  carPurchase: { getNewNotification: 'getNewNotification' },
} as const;

/** For data that never changes while the app runs: fetched once, kept, refetched on request only. */
export const CACHE_ONLY_OPTION = { staleTime: Number.POSITIVE_INFINITY, gcTime: Number.POSITIVE_INFINITY } as const;
