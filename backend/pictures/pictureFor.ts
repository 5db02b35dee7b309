import { render } from '@/assets/drawing/render';
import type { Picture } from '@/assets/drawing/svg';
import { booklet } from './booklet';
import { subjectOf } from './subjectOf';

type File = { type: string; body: Uint8Array<ArrayBuffer> };
/** What is no picture by its ending. */
const others: [string, (subject: Picture) => [type: string, file: Promise<Uint8Array>]][] = [
  // Its encoder is heavy, and one screen alone shows a film.
  ['.mp4', () => ['video/mp4', (require('./film') as typeof import('./film')).film()]],
  ['.pdf', (subject) => ['application/pdf', booklet(subject)]],
];
const drawn = new Map<string, Promise<File>>();

/** A picture that fits the address: the words in it say what is to be seen. The same address gives the same picture. */
export function pictureFor(path: string): Promise<File> {
  const [address = ''] = path.split('?');
  const known = drawn.get(address);
  if (known) return known;
  const subject = subjectOf(readable(address));
  const [, draw] = others.find(([ending]) => address.endsWith(ending)) ?? [];
  const [type, drawing] = draw ? draw(subject) : (['image/png', render(subject)] as const);
  const file = drawing.then((bytes) => ({ type, body: new Uint8Array(bytes) }));
  drawn.set(address, file);
  return file;
}

const readable = (address: string) => {
  try {
    return decodeURIComponent(address);
  } catch {
    return address;
  }
};
