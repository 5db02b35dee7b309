export type StatusBar = {
  setStyle(style: 'light' | 'dark'): void;
  /** On Android the app is drawn under a clear bar; on iOS it always is. */
  setTranslucent(): void;
};
