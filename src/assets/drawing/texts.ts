import type { Picture } from './svg';

/** Marks the shape of a heading: what follows, until the next one, is read out together with it. */
export const HEADING = 'class="heading"';

/** The texts of a piece of a picture, as one label, and where it begins: in percent of the picture's height. */
export type PictureText = { top: number; text: string };

const numberIn = (attributes: string, pattern: RegExp) => Number(pattern.exec(attributes)?.[1] ?? 0);

/** What is written in a drawing, for people who cannot see it. Numbers and signs without a word are left out. */
export function textsIn({ height, draw }: Picture): PictureText[] {
  const pieces: { top: number; sentences: string[] }[] = [{ top: 0, sentences: [] }];
  /** How far below the picture's edge the open groups begin. */
  const offsets = [0];
  let isNewPiece = false;
  let lastStyle = '';
  for (const [, tag, attributes = '', content = ''] of draw().matchAll(/<(\/?\w+)([^>]*)>([^<]*)/g)) {
    const offset = offsets.at(-1) ?? 0;
    const piece = pieces.at(-1);
    if (tag === 'text') {
      const style = attributes.replace(/ [xy]="[^"]*"/g, '');
      const text = content.replaceAll('&lt;', '<').replaceAll('&amp;', '&');
      if (isNewPiece && piece?.sentences.length) {
        const top = offset + numberIn(attributes, / y="([^"]*)/) - numberIn(attributes, /font-size="([^"]*)/);
        pieces.push({ top: Math.round((top / height) * 1000) / 10, sentences: [text] });
      } else if (style === lastStyle) {
        // Lines of one look that follow each other are one sentence.
        piece?.sentences.push(`${piece.sentences.pop()} ${text}`);
      } else piece?.sentences.push(text);
      isNewPiece = false;
      lastStyle = style;
    } else if (tag !== '/text') lastStyle = '';
    if (attributes.includes(HEADING)) isNewPiece = true;
    if (/^(g|svg)$/.test(tag ?? '') && !attributes.endsWith('/'))
      offsets.push(offset + numberIn(attributes, /translate\(\S+ ([^)]*)/));
    if (/^\/(g|svg)$/.test(tag ?? '')) offsets.pop();
  }
  return pieces
    .map(({ top, sentences }) => ({ top, text: labelOf(sentences) }))
    .filter(({ text }) => /[A-Za-z가-힣]/.test(text));
}

/** Screen readers pause at full stops. */
const labelOf = (sentences: string[]) =>
  sentences
    .filter((sentence) => /[\w가-힣]/.test(sentence))
    .join('. ')
    .replace(/([.?!])\. /g, '$1 ');
