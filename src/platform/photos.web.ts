import { fitWithin } from './fitWithin';
import type { Photos } from './photos.types';

const chooseFile = (from: 'album' | 'camera') =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    if (from === 'camera') input.capture = 'environment';
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });

async function resize(picture: ImageBitmap, size: { width: number; height: number }) {
  const canvas = new OffscreenCanvas(size.width, size.height);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, size.width, size.height);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
}

export const photos: Photos = {
  async pick(from, maxEdge) {
    const file = await chooseFile(from);
    if (!file) return 'cancelled';
    const picture = await createImageBitmap(file);
    const size = fitWithin(picture, maxEdge);
    if (size.width === picture.width && size.height === picture.height) {
      return { uri: URL.createObjectURL(file), name: file.name, type: file.type || 'image/jpeg', ...size };
    }
    const uri = URL.createObjectURL(await resize(picture, size));
    return { uri, name: file.name.replace(/\.\w+$/, '.jpg'), type: 'image/jpeg', ...size };
  },
  async uploadPart({ uri, name, type }) {
    const reply = await fetch(uri);
    return new File([await reply.blob()], name, { type });
  },
};
