import { pictureFor } from './pictureFor';

/** The width and height in a PNG file's header. */
const sizeOf = ({ body }: { body: Uint8Array<ArrayBuffer> }) => {
  const view = new DataView(body.buffer, body.byteOffset);
  return [view.getUint32(16), view.getUint32(20)] as const;
};

test.each([
  ['a banner', '/files/banner/봄맞이 할인.png', 4.9],
  ['a car', '/files/car/avante-white.png', 5 / 3],
  ['a preview', '/files/video/abc/0.jpg', 16 / 9],
  ['a partner’s page to scroll', '/files/bucket/driver_inapp_webview_img/gotcha_20230330v2.png', 1 / 13.8],
  ['an unknown name', '/files/nobody/knows', 16 / 9],
  ['a broken address', '/files/%E0%A4%A', 16 / 9],
])('%s has the proportions that its screens expect', async (_, path, ratio) => {
  const picture = await pictureFor(path);
  const [width, height] = sizeOf(picture);
  expect(picture.type).toBe('image/png');
  expect(width / height / ratio).toBeCloseTo(1, 1);
});

test('the words and numbers of an address change the picture, its query does not', async () => {
  const draw = async (path: string) => Buffer.from((await pictureFor(path)).body).toString('base64');
  const white = await draw('/files/car/avante-white.png');
  expect(await draw('/files/car/avante-white.png?v=2')).toBe(white);
  expect(await draw('/files/car/avante-black.png')).not.toBe(white);
  const drawFrame = (number: number) => draw(`/files/images/grenadier/grenadier-car-white-${number}.jpg`);
  expect(await drawFrame(1)).not.toBe(await drawFrame(2));
});
