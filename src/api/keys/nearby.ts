export const nearbyKeys = {
  personal: {
    GAS_STATION_LIST: 'gas_station_list',
    CAR_SERVICE_SHOP_LIST: 'car_service_shop_list',
    GAS_STATION_LIKE_LIST: 'gas_station_like_list',
    CAR_SERVICE_SHOP_LIKE_LIST: 'car_service_shop_like_list',
    REGIST_GAS_STATION_LIKE: 'regist_gas_station_like',
    REGIST_CAR_SERVICE_SHOP_LIKE: 'regist_car_service_shop_like',
    REMOVE_GAS_STATION_LIKE: 'remove_gas_station_like',
    REMOVE_CAR_SERVICE_SHOP_LIKE: 'remove_car_service_shop_like',
    RECENT_SEARCH_LIST: 'recent_search_list',
    FAVORITES_LIST: 'favorites_list',
    GAS_AVERAGE_PRICE: 'gas_average_price',
    NEARBY_GAS_STATION_LIST: 'near_by_gas_station_list',
    GAS_MIN_PRICE: 'gas_min_price',
  },
  public: {
    SERVICE_CENTER_BRAND_LIST: 'service_center_brand_list',
  },
} as const;
