/** Two or three digits, a syllable and four digits, as 12가3456. */
export const isPlateNumber = (text: string) => /^\d{2,3}[가-힣]\d{4}$/.test(text);

/** Characters of the longest plate number. */
const PLATE_LENGTH = 8;

/** The limit for a field: plates have a space before the last four digits, and people type it. */
export const TYPED_PLATE_LENGTH = PLATE_LENGTH + 1;

/** A plate number as it is typed or pasted, without its space. */
export const typedPlateNumber = (text: string) => text.replace(/\s/g, '').slice(0, PLATE_LENGTH);
