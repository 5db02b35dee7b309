export const carManageKeys = {
  personal: {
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
    PROVINCE: 'province',
  },
  public: {},
} as const;
