/**
 * The typed code in capitals, in groups of four. If `text` holds anything but Latin letters, digits and spaces, the code
 * stays as it was.
 */
export function formatCode(text: string, previousCode: string) {
  if (!/^[A-Za-z0-9\s]*$/.test(text)) return previousCode;
  return text
    .toUpperCase()
    .replace(/\s/g, '')
    .slice(0, 16)
    .replace(/(.{4})(?=.)/g, '$1 ');
}

/** Sixteen characters and three spaces. */
export const CODE_LENGTH = 19;

export const withoutSpaces = (code: string) => code.replaceAll(' ', '');
