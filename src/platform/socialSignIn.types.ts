export type SocialAccount = { providerId: string; mail?: string; name?: string; picture?: string };
/**
 * Each rejects with `SocialSignInCancelled` when the person turns back, with another error when the service refuses or
 * tells too little about the person.
 */
export type SocialSignIn = {
  kakao(): Promise<SocialAccount>;
  google(): Promise<SocialAccount>;
  /** iOS only. */
  apple(): Promise<SocialAccount>;
};
