/** The typed code in capitals, in groups of four. If the text has any other character, the code stays as `before`. */
export function formatCode(text: string, before: string) {
  if (!/^[A-Za-z0-9\s]*$/.test(text)) return before;
  return text
    .toUpperCase()
    .replace(/\s/g, '')
    .slice(0, 16)
    .replace(/(.{4})(?=.)/g, '$1 ');
}
/** Sixteen characters with the spaces between them. */
export const CODE_LENGTH = 19;

export const withoutBlanks = (code: string) => code.replaceAll(' ', '');
