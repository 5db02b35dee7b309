import { render } from '@/assets/drawing/render';
import { subjectOf } from './subjectOf';

type File = { type: string; body: Uint8Array<ArrayBuffer> };
const drawn = new Map<string, Promise<File>>();

/** A picture that fits the address: the words in it say what is to be seen. The same address gives the same picture. */
export function pictureFor(path: string): Promise<File> {
  const [address = ''] = path.split('?');
  const known = drawn.get(address);
  if (known) return known;
  const drawing = render(subjectOf(readable(address))).then((png) => ({
    type: 'image/png',
    body: new Uint8Array(png),
  }));
  drawn.set(address, drawing);
  return drawing;
}

const readable = (address: string) => {
  try {
    return decodeURIComponent(address);
  } catch {
    return address;
  }
};
