/** Two or three digits, one whole syllable, four digits. An empty text has nothing wrong with it either. */
export const isPlateNumber = (text: string) => text === '' || /^\d{2,3}[가-힣]\d{4}$/.test(text);

/** Letters of the longest plate. */
export const PLATE_LENGTH = 8;
