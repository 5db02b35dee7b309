/** Two or three digits, a syllable and four digits, as 12가3456. */
export const isPlateNumber = (text: string) => /^\d{2,3}[가-힣]\d{4}$/.test(text);

/** Characters of the longest plate number. */
const PLATE_LENGTH = 8;

/** The limit for a field: plates have a space before the last four digits, and people type it. */
export const TYPED_PLATE_LENGTH = PLATE_LENGTH + 1;

/**
 * A plate number as it is typed or pasted, without its space. Only what follows a whole plate is cut: while a syllable is
 * composed, it may take two characters, as "ㅅㆍ" does before it is "서".
 */
export function typedPlateNumber(text: string) {
  const plate = text.replace(/\s/g, '');
  const start = plate.slice(0, PLATE_LENGTH);
  return isPlateNumber(start) ? start : plate;
}
