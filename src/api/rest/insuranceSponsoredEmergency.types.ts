import { dateArray, label, number, optional, type Reply, rows, sum, text } from './shapes';

/** The number of dispatches in the policy, and of those used so far. */
export const sponsoredEmergencyCount = { totalCnt: number, usedCnt: sum };
export type SponsoredEmergencyCount = Reply<typeof sponsoredEmergencyCount>;

/** A date and time as text, which may come as a list of numbers. */
const dateText = (value: unknown) => {
  if (!Array.isArray(value)) return text(value);
  const [year, month, day, ...time] = dateArray(value);
  return `${year}-${month}-${day} ${time.join(':')}`;
};

/** The insurer's system pads its codes with blanks. */
const insurerCode = (value: unknown) => label(value).trim();

/** `request_code`: the kind of help, 1 to 7. `call_date`: date and time of the request. */
export const sponsoredEmergencyHistory = { req_list: rows({ request_code: insurerCode, call_date: dateText }) };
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
  szRetCode: insurerCode,
  /** The reason of a refusal: "5" a network failure, "1" or "3" a location failure; may be padded with blanks. */
  szMsgType: optional(text),
};
export type SponsoredEmergencyResult = Reply<typeof sponsoredEmergencyResult>;
