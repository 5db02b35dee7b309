import { extname } from 'node:path';
import { render } from '@/assets/drawing/render';
import type { Picture } from '@/assets/drawing/svg';
import { cachedPicture } from './cachedPicture';
import { drawingFor } from './drawingFor';
import { drawPdf } from './pdf';

type File = { type: string; body: Uint8Array<ArrayBuffer> };
type FileFormat = { type: string; draw: (picture: Picture) => Promise<Uint8Array> };
const png: FileFormat = { type: 'image/png', draw: render };
/** By file ending; all other addresses get PNG pictures. */
const otherFormats: Record<string, FileFormat> = {
  // The module loads with the first film, because its encoder is large.
  '.mp4': { type: 'video/mp4', draw: () => (require('./film') as typeof import('./film')).drawFilm() },
  '.pdf': { type: 'application/pdf', draw: drawPdf },
};
/** For tests, which open hundreds of pages but do not look at the pictures: fewer pixels take less time to draw. */
const densityOverride = process.env.PICTURES === 'coarse' ? { density: 1 as const } : {};
const filesByAddress = new Map<string, Promise<File>>();

/** Draws a picture that fits the words in the address. The same address always gives the same picture. */
export function pictureFor(path: string): Promise<File> {
  const [address = ''] = path.split('?');
  const cachedFile = filesByAddress.get(address);
  if (cachedFile) return cachedFile;
  const { type, draw } = otherFormats[extname(address)] ?? png;
  const picture = { ...drawingFor(decode(address)), ...densityOverride };
  const file = cachedPicture(`${address} ${picture.density}`, () => draw(picture)).then((bytes) => ({
    type,
    body: new Uint8Array(bytes),
  }));
  filesByAddress.set(address, file);
  return file;
}

const decode = (address: string) => {
  try {
    return decodeURIComponent(address);
  } catch {
    return address;
  }
};
