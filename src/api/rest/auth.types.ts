import { boolean, optional, type Reply, text } from './shapes';

/** The provider of the account; "kavrin" for accounts with a mail address and password. */
export type ProviderName = 'kavrin' | 'kakao' | 'google' | 'apple';
export type SocialProviderName = Exclude<ProviderName, 'kavrin'>;
/** "01" male, "02" female. */
export type GenderCode = '01' | '02';

/** `password` is the SHA-256 digest of the typed one, in hexadecimal. */
export type SignInBody =
  | { mail: string; providerNm: 'kavrin'; password: string }
  | { providerId: string; providerNm: SocialProviderName; mail?: string | null };

export type SignUpForm = {
  providerNm: ProviderName;
  /** For social accounts. */
  providerId?: string;
  mail: string | null;
  /** For accounts with a mail address: the digest, as at sign-in. */
  password?: string;
  accountNm: string;
  profileImageUrl: string | null;
  /** With hyphens. */
  phone: string;
  /** Missing when the identity check has told neither male nor female. */
  gender?: GenderCode;
  /** YYYY-MM-DD */
  birthday: string;
  marketingAgree: boolean;
};

export const authUser = {
  /** Missing while the social account has no account here. */
  accessToken: optional(text),
  providerNm: (value: unknown) => text(value) as ProviderName,
  providerId: optional(text),
  /** False: the social account has no account here yet. */
  alreadySignedUp: optional(boolean),
};
export type AuthUser = Reply<typeof authUser>;

export type WithdrawalRequest = {
  reasonId: number;
  /** Always 0. */
  detailReasonId: number;
  /** The user's own words, or empty. */
  detailReason: string;
};
