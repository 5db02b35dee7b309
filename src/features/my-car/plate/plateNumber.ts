/** Two or three digits, a syllable and four digits, as 12가3456. */
export const isPlateNumber = (text: string) => /^\d{2,3}[가-힣]\d{4}$/.test(text);

/** Characters of the longest plate number. */
export const PLATE_LENGTH = 8;
