export const insuranceKeys = {
  personal: {
    MY_SPONSORED_INSURANCE_INFO: 'my_sponsored_insurance_info',
    MY_SPONSORED_INSURANCE_EMERGENCY_INFO: 'my_sponsored_insurance_emergency_info',
    MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT: 'my_sponsored_insurance_hicar_cnt',
    RENEW_INSURANCE_INFO: 'renew_insurance_info',
  },
  public: {
    INSURANCE_COMPANIES: 'insurance_companies',
  },
} as const;
