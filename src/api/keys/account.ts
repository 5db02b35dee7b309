export const accountKeys = {
  personal: {
    INITIAL_USER_INFO: 'initial_user_info',
    USER_PROFILE: 'user_account_profile',
    USER_NOTIFICATION_SETTING: 'user_notification_setting',
    USER_SETTING: 'user_setting',
    USER_AGREEMENT_LIST: 'user_agreement_list',
    ROAD_ADDRESS: 'road_address',
  },
  public: {
    JOB_LIST: 'job_list',
    AGREEMENT_LIST: 'agreement_list',
  },
} as const;
