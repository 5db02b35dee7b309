type TextStore = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
};

export type Store = {
  plain: TextStore;
  /**
   * Encrypted, for this app only. A value that cannot be read counts as absent, but is removed only if it can never be
   * read again: a locked phone refuses only for the moment.
   */
  secret: TextStore;
  /** The refresh token that the app's earlier generation has left in its own preferences. */
  legacyRefreshToken: { read(): Promise<string | null>; clear(): Promise<void> };
  /**
   * The cookies and other data that web pages in the app have stored. A sign-out clears them: pages may be signed in.
   */
  webPageData: { clear(): Promise<void> };
};
