import { number, optional, type Reply, rows, text } from './shapes';

/** The number of dispatches in the policy, and of those used so far. */
export const sponsoredEmergencyCount = { totalCnt: number, usedCnt: number };
export type SponsoredEmergencyCount = Reply<typeof sponsoredEmergencyCount>;

/** `request_code`: the kind of help, 1 to 7. `call_date`: date and time of the request, ISO 8601. */
export const sponsoredEmergencyHistory = { req_list: rows({ request_code: text, call_date: text }) };
export type SponsoredEmergencyHistory = Reply<typeof sponsoredEmergencyHistory>;

export type SponsoredEmergencyRequest = {
  /** The insurer. */
  company: 'hyundai';
  vehicle_id: number;
  /** Digits only. */
  phone_no: string;
  service_code: 1;
  /** The kind of help, "1" to "7". */
  request_code: string;
};
export const sponsoredEmergencyResult = {
  /** "1": accepted. */
  szRetCode: text,
  /** The reason of a refusal: "5" a network failure, "1" or "3" a location failure; may be padded with blanks. */
  szMsgType: optional(text),
};
export type SponsoredEmergencyResult = Reply<typeof sponsoredEmergencyResult>;
