import { type ActionEventRow, click, mixpanel, view } from '../columns';

/** The names are known outside the app, so they keep their spelling, such as "complate". */
export const insuranceEvents = {
  INSURANCE_REGISTER_COMPLETE_VIEW: mixpanel('view_insurance_complate'),
  CUSTOM_INSURANCE_REQUEST_COMPLETE_VIEW: mixpanel('view_insuranceCustom_complete'),
  CUSTOM_INSURANCE_RENEWAL_CLICK: mixpanel('click_insuranceCustom_renewal'),
  INSURANCE_METHOD_NEXT_CLICK: mixpanel('click_InsuranceMethod'),
  DIRECT_INSURANCE_HYUNDAI_CM_CLICK: mixpanel('click_hyundaiDirectCm'),
  DIRECT_INSURANCE_KB_CM_CLICK: mixpanel('click_kbinsureDirectCm'),
  DIRECT_INSURANCE_DB_CM_CLICK: mixpanel('click_dbDirectCm'),
  DIRECT_INSURANCE_HANA_CM_CLICK: mixpanel('click_hanainsureDirectCm'),
  DIRECT_INSURANCE_AXA_CM_CLICK: mixpanel('click_axaDirectCm'),
  DIRECT_INSURANCE_HEUNGKUK_CLICK: mixpanel('click_heungkukDirectCm'),
  DIRECT_INSURANCE_CARROT_CM_CLICK: mixpanel('click_carrotinsDirectCm'),

  HYUNDAI_INSURANCE_DISPATCH_VIEW: view('hyundai_insurance_dispatch'),
  HYUNDAI_INSURANCE_DISPATCH_CLICK: click('hyundai_insurance_dispatch_applay'),
} satisfies Record<string, ActionEventRow>;
