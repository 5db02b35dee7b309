export type SocialAccount = { providerId: string; mail?: string; name?: string };
/** Each rejects with `SocialSignInCancelled` when the person turns back. */
export type SocialSignIn = {
  kakao(): Promise<SocialAccount>;
  google(): Promise<SocialAccount>;
  /** iOS only. */
  apple(): Promise<SocialAccount>;
};
