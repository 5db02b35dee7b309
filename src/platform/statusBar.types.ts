/** The bar is always clear and the app drawn under it, on Android too: nothing has to be set for that. */
export type StatusBar = { setStyle(style: 'light' | 'dark'): void };
