export const newCarRequestKeys = {
  personal: {
    NEW_CAR_WRITING_MATCHING_REQUEST: 'new_car_writing_matching_request',
    NEW_CAR_MATCHING_REQUEST_WITHOUT_CONSULTING: 'new_car_matching_request_without_consulting',
    NEW_CAR_POPULAR_MATCHING_CAR_LIST: 'new_car_popular_matching_car_list',
    NEW_CAR_SHOW_BANNER: 'new_car_show_banner',
    recommendCar: { getRecommendList: 'getRecommendList' },
  },
  public: {
    NEW_CAR_BRAND_LIST: 'new_car_brand_list',
    NEW_CAR_MODEL_LIST: 'new_car_model_list',
    NEW_CAR_GRADE_LIST: 'new_car_grade_list',
    NEW_CAR_GRADE_DETAIL: 'new_car_grade_detail',
    NEW_CAR_COLOR_LIST: 'new_car_color_list',
    NEW_CAR_OPTION_LIST: 'new_car_option_list',
    NEW_CAR_OPTION_COUNT: 'new_car_option_count',
    location: { getSidoList: 'getSidoList', getSigunguList: 'getSigunguList' },
    newCarQuery: { getBrandModelList: 'getBrandModelList' },
  },
} as const;
