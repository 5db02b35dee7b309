/** Whether a text is a plate number, two or three digits, one syllable and four digits, or empty. */
export const isPlateNumber = (text: string) => text === '' || /^\d{2,3}[가-힣]\d{4}$/.test(text);

/** Characters of the longest plate number. */
export const PLATE_LENGTH = 8;
