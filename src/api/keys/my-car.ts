export const myCarKeys = {
  personal: {
    MY_CAR_LIST: 'registed_my_car_list',
    RESEARCH_CAR_BY_OWNER: 'owner_car_info',
    RESEARCH_CAR_DETAIL_BY_OWNER: 'owner_car_info_detail',
  },
  public: {
    VEHICLE_BRANDS: 'vehicle_brands',
    VEHICLE_MODELS: 'vehicle_models',
    VEHICLE_GRADES: 'vehicle_grades',
  },
} as const;
