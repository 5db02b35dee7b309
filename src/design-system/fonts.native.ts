/** On phones the fonts are packaged with the app. */
export const loadFonts = () => {};
