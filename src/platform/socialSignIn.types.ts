export type SocialAccount = { providerId: string; mail?: string; name?: string; picture?: string };
/**
 * Each function rejects with `SocialSignInCancelled` when the user cancels, with `SocialSignInOffline` when the service
 * cannot be reached, and with another error when it refuses or leaves out needed data.
 */
export type SocialSignIn = {
  kakao(): Promise<SocialAccount>;
  google(): Promise<SocialAccount>;
  /** Only on iOS. */
  apple(): Promise<SocialAccount>;
};
