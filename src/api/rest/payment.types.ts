/** A ride with the chauffeur service, and what it cost. */
export type ServiceHistoryRecord = {
  /** The newest ride has the highest. */
  order_id: number;
  call_id: number | string;
  date: string;
  /** Day of the week. */
  week: string;
  time: string;
  /** The status in Korean. */
  status_code: string;
  start_address?: string | null;
  dest_address?: string | null;
  /** In metres. */
  distance?: number | string | null;
  /** In won, after the coupon. */
  pay_amt: number;
  coupon_amt?: number | null;
  /** The card's name. */
  pay_id?: string | null;
  cancel_reason?: string | null;
};

export type RegisteredCard = {
  payment_card_id: number;
  /** The card's issuer in square brackets: "[신한]". */
  card_name: string;
  is_master: number | boolean;
};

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
