type TextStore = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};

export type Store = {
  plain: TextStore;
  /**
   * Encrypted and bound to the app. What cannot be read counts as absent; it is removed only when it can never be
   * deciphered, since a locked phone refuses for a moment only.
   */
  secret: TextStore;
  /** The refresh token that the app's earlier generation left in its own preferences. */
  legacyRefreshToken: { read(): Promise<string | null>; clear(): Promise<void> };
  /** What web pages shown in the app have stored: a partner's page may still be signed in. */
  pageTraces: { clear(): Promise<void> };
};
