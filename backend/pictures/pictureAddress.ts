/** A picture's address, as its drawing sees it. */
export type PictureAddress = {
  /** The file's name without its ending, as people would read it. */
  name: string;
  /** Every word of the address, in small letters. */
  words: readonly string[];
  /** A number made from the address, for choices that its words leave open. */
  seed: number;
};

export const seedOf = (text: string) =>
  [...text].reduce((sum, letter) => (sum * 31 + (letter.codePointAt(0) ?? 0)) >>> 0, 7);
