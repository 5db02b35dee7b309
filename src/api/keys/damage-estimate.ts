export const damageEstimateKeys = {
  personal: {
    VEHICLE_INSPECTION_HISTORIES: 'vehicle_inspection_histories',
    VEHICLE_INSPECTION_ESTIMATION_SUMMARY: 'vehicle_inspection_estimation_summary',
    VEHICLE_INSPECTION_ESTIMATION_DETAIL: 'vehicle_inspection_estimation_detail',
    VEHICLE_INSPECTION_FEEDBACK_STATUS: 'vehicle_inspection_feedback_status',
  },
  public: {},
} as const;
