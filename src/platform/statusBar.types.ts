/** The bar is transparent, and the app is drawn under it, on Android too: nothing has to be set for that. */
export type StatusBar = {
  /** Sets the colour of the time and the icons in the bar: "light" for a dark screen. */
  setStyle(style: 'light' | 'dark'): void;
};
