export type SocialAccount = { providerId: string; mail?: string; name?: string; picture?: string };
/**
 * Each function rejects with `SocialSignInCancelled` when the user cancels, and with another error when the service
 * refuses or leaves out needed data.
 */
export type SocialSignIn = {
  kakao(): Promise<SocialAccount>;
  google(): Promise<SocialAccount>;
  /** Only on iOS. */
  apple(): Promise<SocialAccount>;
};
