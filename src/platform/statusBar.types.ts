export type StatusBar = {
  setStyle(style: 'light' | 'dark'): void;
  /** Android draws the app under a clear bar; iOS always does. */
  setTranslucent(): void;
};
