import type { GenderCode, ProviderName } from './auth.types';
import { boolean, code, flag, label, number, optional, type Reply, text, textOrNumber } from './shapes';

/** `city`: the city, county or ward. */
const address = { address: label, detailAddress: label, postcode: label, city: label };
export type Address = Reply<typeof address>;

export const job = { jobId: number, jobClassifiedName: label };
export type Job = Reply<typeof job>;

export const userProfile = {
  accountId: number,
  mail: label,
  /** The name from the identity check. */
  accountNm: label,
  providerNm: code<ProviderName>(),
  gender: optional(code<GenderCode>()),
  /** YYYY-MM-DD */
  birthday: optional(text),
  /** With hyphens; missing until the identity check. */
  phone: optional(text),
  /** For `pictureUrl`. */
  profileImageUrl: optional(text),
  /** Whether the user wants marketing messages. */
  marketingNotificationYN: flag,
  /** Whether the user has agreed to the marketing terms. */
  app_yn: optional(code<'Y' | 'N'>()),
  /** The time of the sign-up, ISO 8601. */
  createdAt: label,
  /** Date and time, ISO 8601. */
  lastAccessDate: label,
  address: optional(address),
  job: optional(job),
  /** Years of driving. */
  drivingPeriod: optional(number),
  /** The account's id at the chauffeur service. */
  daUid: optional(text),
};
export type UserProfile = Reply<typeof userProfile>;

/** The fields to change, as the server's form names them. The other fields stay as they are. */
export type ProfileChanges = {
  'address[address]'?: string;
  'address[city]'?: string;
  'address[detailAddress]'?: string;
  'address[postcode]'?: string;
  drivingPeriod?: string;
  jobId?: string;
  phone?: string;
  birthday?: string;
  gender?: GenderCode;
  /** The default picture's address: the user takes that picture again. */
  profileImageUrl?: string;
  /** A new picture. */
  imageToUpload?: Blob;
};

export const userSetting = {
  id: number,
  /** Whether entries from payment notices are stored at once, or after the user's check. */
  expenditureAutoType: optional(code<'AUTO' | 'CHECK'>()),
  /** Whether payment notices by SMS become entries. */
  isSmsExpenditureAuto: flag,
  /** Whether payment notices in other apps' notifications become entries. */
  isPushExpenditureAuto: flag,
};
export type UserSetting = Reply<typeof userSetting>;

export const userNotificationSetting = {
  /** Messages about the user's cars. */
  management_notification_yn: optional(boolean),
  /** The same choice as the profile's `marketingNotificationYN`. */
  marketing_notification_yn: optional(boolean),
  /** Messages about buying a car, such as new quotes. */
  buymycar_notification_yn: optional(boolean),
};
export type UserNotificationSetting = Reply<typeof userNotificationSetting>;

/** A number, as far as is known. */
const noticeId = (value: unknown) => textOrNumber(value) as number;

export const pushNotification = {
  /** The message's id. */
  ntcnDetailHstryId: noticeId,
  /** The id of its sending, which goes back to the server when the message is marked as read. */
  pushSndngId: optional(noticeId),
  title: label,
  body: label,
  /** Date and time of sending; without a zone it is Korean. */
  sndngDt: label,
  isRead: flag,
  /** Category, such as "VHCL_MNG". */
  appStngSe: label,
  /** The link that a tap opens. */
  linkPath: optional(text),
};
export type PushNotification = Reply<typeof pushNotification>;

/** Asks the server for a push message to the user's own phone. */
export type DriverPushRequest = { appStngSe: string; title: string; body: string; linkPath: string };
