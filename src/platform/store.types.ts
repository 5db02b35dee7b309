type TextStore = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};

export type Store = {
  plain: TextStore;
  /**
   * Encrypted and bound to the app. An unreadable value counts as absent. It is removed only when it can never be
   * deciphered: a locked phone refuses for a moment only.
   */
  secret: TextStore;
  /** The refresh token of the app's earlier generation, in that one's own preferences. */
  legacyRefreshToken: { read(): Promise<string | null>; clear(): Promise<void> };
  /** The stored data of web pages in the app: a partner's page may still be signed in. */
  pageTraces: { clear(): Promise<void> };
};
