/** The phone's package has the fonts under their names. */
export const loadFonts = () => {};
