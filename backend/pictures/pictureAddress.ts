/** What the drawing code uses of a picture's address. */
export type PictureAddress = {
  /** The file's name without its ending, such as "봄맞이 할인". */
  name: string;
  /** Every word of the address, in small letters. */
  words: readonly string[];
  /** A number made from the address. It decides what the words leave open, such as a colour. */
  seed: number;
};

export const seedOf = (text: string) =>
  [...text].reduce((sum, letter) => (sum * 31 + (letter.codePointAt(0) ?? 0)) >>> 0, 7);
