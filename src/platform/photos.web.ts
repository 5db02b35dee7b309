import { fitWithin } from './fitWithin';
import type { Photos } from './photos.types';

const choose = (from: 'album' | 'camera') =>
  new Promise<File | undefined>((done) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    if (from === 'camera') input.capture = 'environment';
    input.onchange = () => done(input.files?.[0]);
    input.oncancel = () => done(undefined);
    input.click();
  });

async function drawn(picture: ImageBitmap, size: { width: number; height: number }) {
  const canvas = new OffscreenCanvas(size.width, size.height);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, size.width, size.height);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
}

export const photos: Photos = {
  async pick(from, max) {
    const file = await choose(from);
    if (!file) return 'cancelled';
    const picture = await createImageBitmap(file);
    const size = fitWithin(picture, max);
    if (size.width === picture.width && size.height === picture.height) {
      return { uri: URL.createObjectURL(file), name: file.name, type: file.type || 'image/jpeg', ...size };
    }
    const uri = URL.createObjectURL(await drawn(picture, size));
    return { uri, name: file.name.replace(/\.\w+$/, '.jpg'), type: 'image/jpeg', ...size };
  },
  async uploadPart({ uri, name, type }) {
    const reply = await fetch(uri);
    return new File([await reply.blob()], name, { type });
  },
};
