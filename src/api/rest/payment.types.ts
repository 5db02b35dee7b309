import { label, number, optional, type Reply, text, textOrNumber } from './shapes';

/** A ride with the chauffeur service, and what it cost. */
export const serviceHistoryRecord = {
  /** The newest ride has the highest. */
  order_id: optional(textOrNumber),
  call_id: optional(text),
  date: label,
  /** Day of the week. */
  week: label,
  time: label,
  /** The status in Korean. */
  status_code: label,
  start_address: optional(text),
  dest_address: optional(text),
  /** In metres. */
  distance: optional(number),
  /** In won, after the coupon. */
  pay_amt: optional(number),
  coupon_amt: optional(number),
  /** The card's name. */
  pay_id: optional(text),
  cancel_reason: optional(text),
};
export type ServiceHistoryRecord = Reply<typeof serviceHistoryRecord>;

export const registeredCard = {
  payment_card_id: textOrNumber,
  /** The card's issuer in square brackets: "[신한]". */
  card_name: label,
  is_master: (value: unknown) => value as number | boolean,
};
export type RegisteredCard = Reply<typeof registeredCard>;

/** The card's data, as typed. */
export type CardRegistration = {
  /**
   * "PC": a personal card; "CCP": a company card with the user's name on it; "CC": a company card without a name. In
   * `/payment-method/cards`, "CC" and "CCP" are the other way round.
   */
  card_type: 'PC' | 'CC' | 'CCP';
  card_no1: string;
  card_no2: string;
  card_no3: string;
  card_no4: string;
  /** Two digits. */
  exp_year: string;
  exp_month: string;
  /** First two digits of the PIN. */
  card_pw: string;
  /** Birth date as YYMMDD; the company's number for "CC". */
  id_no: string;
  /** The new card becomes the main one. */
  is_master: 1;
  account_id: string;
  buyer_email: string;
  buyer_name: string;
  buyer_tel: string;
};
