import type { Unsubscribe } from '@/platform/unsubscribe';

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
  /** The place that the user has chosen for an expense. Sent only after an old link, and nothing listens to it. */
  SERVICE_SHOP_INFO: 'service_shop_info',
  REFRESH_EXPENDITURE_LOG_DATA: 'refresh_expenditure_log_data',
} as const;

type Payloads = {
  modify_phone: [PhoneAuthResult];
  service_shop_info: [{ name: string; id: number | string }];
  refresh_expenditure_log_data: [];
};
type Listener<Name extends keyof Payloads> = (...payload: Payloads[Name]) => void;

const listeners: { [Name in keyof Payloads]: Set<Listener<Name>> } = {
  modify_phone: new Set(),
  service_shop_info: new Set(),
  refresh_expenditure_log_data: new Set(),
};

export const deviceEvents = {
  on<Name extends keyof Payloads>(name: Name, listener: Listener<Name>): Unsubscribe {
    listeners[name].add(listener);
    return () => listeners[name].delete(listener);
  },
  emit<Name extends keyof Payloads>(name: Name, ...payload: Payloads[Name]) {
    for (const listener of [...listeners[name]]) listener(...payload);
  },
};
