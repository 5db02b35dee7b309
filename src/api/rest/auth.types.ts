/** Who keeps the password: "kavrin" for accounts that sign in by mail. */
export type ProviderName = 'kavrin' | 'kakao' | 'google' | 'apple';
export type SocialProviderName = Exclude<ProviderName, 'kavrin'>;
/** "01" male, "02" female. */
export type GenderCode = '01' | '02';

/** `password` is the typed one's SHA-256 digest in hexadecimal. */
export type SignInBody =
  | { mail: string; providerNm: 'kavrin'; password: string }
  | { providerId: string; providerNm: SocialProviderName; mail?: string | null };

export type SignUpForm = {
  providerNm: ProviderName;
  /** Social accounts. */
  providerId?: string;
  mail: string | null;
  /** Accounts that sign in by mail: the digest, as at sign-in. */
  password?: string;
  accountNm: string;
  profileImageUrl: string | null;
  /** With hyphens. */
  phone: string;
  /** Missing when the identity check told another value than its two. */
  gender?: GenderCode;
  /** YYYY-MM-DD */
  birthday: string;
  marketingAgree: boolean;
};

export type AuthUser = {
  /** Missing while a social account has no account here. */
  accessToken?: string | null;
  providerNm: ProviderName;
  providerId?: string | null;
  /** False: the social account has no account here yet. */
  alreadySignedUp?: boolean;
};

export type WithdrawalRequest = {
  reasonId: number;
  detailReasonId: number;
  /** The user's own words; empty when none. */
  detailReason: string;
};
