/** The phones' packages bring the faces under their family names. */
export const loadFonts = () => {};
