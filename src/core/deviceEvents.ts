import { createEmitter } from '@/platform/emitter';

/** The result of the identity check. */
export type PhoneAuthResult = {
  utf8_name: string;
  /** Digits only. */
  mobile_no: string;
  /** YYYYMMDD */
  birthdate: string;
  /** "0" for women, "1" for men; empty when the page does not tell. */
  gender: string;
};

/** The names of the events below. */
export const customEvents = {
  MODIFY_USER_PROFILE_PHONE: 'modify_phone',
  /** The place that the user has chosen for an expense. Sent only after an old link, and nothing listens to it. */
  SERVICE_SHOP_INFO: 'service_shop_info',
  REFRESH_EXPENDITURE_LOG_DATA: 'refresh_expenditure_log_data',
} as const;

/** Events between parts of the app, the Android background task among them. */
export const deviceEvents = {
  modify_phone: createEmitter<PhoneAuthResult>(),
  service_shop_info: createEmitter<{ name: string; id: number | string }>(),
  refresh_expenditure_log_data: createEmitter(),
};
