import type { GenderCode, ProviderName } from './auth.types';

/** `city`: the city, county or ward. */
export type Address = { address: string; detailAddress: string; postcode: string; city: string };
export type Job = { jobId: number; jobClassifiedName: string };

export type UserProfile = {
  accountId: number;
  mail: string;
  /** The name from the identity check. */
  accountNm: string;
  providerNm: ProviderName;
  gender?: GenderCode | null;
  /** YYYY-MM-DD */
  birthday?: string | null;
  /** With hyphens; missing until the identity check. */
  phone?: string | null;
  /** Path below `KAVRIN_ASSETS_URL`, or a whole address. */
  profileImageUrl?: string | null;
  /** Whether the user wants marketing messages. */
  marketingNotificationYN: boolean;
  /** Whether the user has agreed to the marketing terms. */
  app_yn?: 'Y' | 'N';
  /** The time of the sign-up, ISO 8601. */
  createdAt: string;
  /** Date and time, ISO 8601. */
  lastAccessDate: string;
  address?: Address | null;
  job?: Job | null;
  /** Years of driving. */
  drivingPeriod?: number | null;
  /** The account's id at the chauffeur service. */
  daUid?: string | null;
};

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
  /** Only empty: takes the default picture again. */
  profileImageUrl?: string;
  /** A new picture. */
  imageToUpload?: Blob;
};

export type UserSetting = {
  id: number;
  /** Whether entries from payment notices are stored at once, or after the user's check. */
  expenditureAutoType?: 'AUTO' | 'CHECK' | null;
  /** Whether payment notices by SMS become entries. */
  isSmsExpenditureAuto: boolean;
  /** Whether payment notices in other apps' notifications become entries. */
  isPushExpenditureAuto: boolean;
};

export type UserNotificationSetting = {
  /** Messages about the user's cars. */
  management_notification_yn: boolean;
  /** The same choice as the profile's `marketingNotificationYN`. */
  marketing_notification_yn: boolean;
  /** Messages about buying a car, such as new quotes. */
  buymycar_notification_yn: boolean;
};

export type PushNotification = {
  /** The message's id. */
  ntcnDetailHstryId: number;
  /** The id of its sending; the server wants both when the message is marked as read. */
  pushSndngId: number;
  title: string;
  body: string;
  /** Date and time of sending; without a zone it is the phone's. */
  sndngDt: string;
  isRead: boolean;
  /** Category, such as "VHCL_MNG". */
  appStngSe: string;
  /** The link that a tap opens. */
  linkPath?: string | null;
};

/** Asks the server for a push message to the user's own phone. */
export type DriverPushRequest = { appStngSe: string; title: string; body: string; linkPath: string };
