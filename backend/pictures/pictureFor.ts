import { extname } from 'node:path';
import { render } from '@/assets/drawing/render';
import type { Picture } from '@/assets/drawing/svg';
import { cachedPicture } from './cachedPicture';
import { drawingFor } from './drawingFor';
import { drawPdf } from './pdf';

type File = { type: string; body: Uint8Array<ArrayBuffer> };
type Kind = { type: string; draw: (subject: Picture) => Promise<Uint8Array> };
const png: Kind = { type: 'image/png', draw: render };
/** The endings of files that are not PNG pictures. */
const others: Record<string, Kind> = {
  // Loaded with the first film, because its encoder is heavy.
  '.mp4': { type: 'video/mp4', draw: () => (require('./film') as typeof import('./film')).drawFilm() },
  '.pdf': { type: 'application/pdf', draw: drawPdf },
};
/** Tests open hundreds of pages and never look at the pictures: drawn with fewer pixels, they cost less time. */
const coarse = process.env.PICTURES === 'coarse' ? { density: 1 as const } : {};
const drawn = new Map<string, Promise<File>>();

/** A picture that fits the address: the words in it say what is to be seen. The same address gives the same picture. */
export function pictureFor(path: string): Promise<File> {
  const [address = ''] = path.split('?');
  const known = drawn.get(address);
  if (known) return known;
  const { type, draw } = others[extname(address)] ?? png;
  const subject = { ...drawingFor(readable(address)), ...coarse };
  const file = cachedPicture(`${address} ${subject.density}`, () => draw(subject)).then((bytes) => ({
    type,
    body: new Uint8Array(bytes),
  }));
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
