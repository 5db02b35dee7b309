/** The number of dispatches in the policy, and of those used so far. */
export type SponsoredEmergencyCount = { totalCnt: number; usedCnt: number };

/** `request_code`: the kind of help, 1 to 7. `call_date`: date and time of the request, ISO 8601. */
export type SponsoredEmergencyHistory = { req_list: { request_code: string | number; call_date: string }[] };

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
export type SponsoredEmergencyResult = {
  /** "1": accepted. */
  szRetCode: string;
  /** The reason of a refusal: "5" a network failure, "1" or "3" a location failure; may be padded with blanks. */
  szMsgType?: string;
};
