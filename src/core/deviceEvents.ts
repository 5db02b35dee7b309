import type { Off } from '@/platform/off';

/** The result of the identity check. */
export type PhoneAuthResult = {
  utf8_name: string;
  /** Digits only. */
  mobile_no: string;
  /** YYYYMMDD */
  birthdate: string;
  /** "0" for women, "1" for men. */
  gender: string;
};

/** Events between parts of the app, the Android background task among them. */
export const customEvents = {
  MODIFY_USER_PROFILE_PHONE: 'modify_phone',
  SERVICE_SHOP_INFO: 'service_shop_info',
  REFRESH_EXPENDITURE_LOG_DATA: 'refresh_expenditure_log_data',
} as const;

type News = {
  modify_phone: [PhoneAuthResult];
  service_shop_info: [{ name: string; id: number | string }];
  refresh_expenditure_log_data: [];
};
type Take<Name extends keyof News> = (...news: News[Name]) => void;

const listeners: { [Name in keyof News]: Set<Take<Name>> } = {
  modify_phone: new Set(),
  service_shop_info: new Set(),
  refresh_expenditure_log_data: new Set(),
};

export const deviceEvents = {
  on<Name extends keyof News>(name: Name, take: Take<Name>): Off {
    listeners[name].add(take);
    return () => listeners[name].delete(take);
  },
  emit<Name extends keyof News>(name: Name, ...news: News[Name]) {
    for (const take of [...listeners[name]]) take(...news);
  },
};
