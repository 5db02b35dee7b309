import { get } from './route';
import type { Upload } from './upload';
import type { World } from './world';

/** Keeps a file that the app has sent, and tells where it is found below the address of all files. */
export function keepUpload(world: World, upload: Upload) {
  world.uploads.push(upload);
  return `/uploads/${world.uploads.length}/${upload.name}`;
}

const reply = (type: string, body: Uint8Array<ArrayBuffer>) =>
  new Response(body, { headers: { 'content-type': type, 'cache-control': 'max-age=600' } });

type Picture = { type: string; body: Uint8Array<ArrayBuffer> };

async function picture(path: string): Promise<Picture> {
  // The drawing comes with the pictures' own room; until that stands, a grey field does.
  const drawing = './pictures/pictureFor';
  const drawn = await import(drawing).catch(() => undefined);
  const grey =
    '<svg xmlns="http://www.w3.org/2000/svg" width="16" height="9"><path fill="#e5e7eb" d="M0 0h16v9H0z"/></svg>';
  return drawn ? drawn.pictureFor(path) : { type: 'image/svg+xml', body: new TextEncoder().encode(grey) };
}

export const fileRoutes = [
  get('/files/uploads/:number/:name', ({ world, params }) => {
    const upload = world.uploads[Number(params.number) - 1];
    return upload ? reply(upload.type, upload.bytes) : new Response(null, { status: 404 });
  }),
  /** Every other address has a picture, drawn from its name. */
  get('/files/**', async ({ request }) => {
    const { pathname, search } = new URL(request.url);
    const { type, body } = await picture(pathname + search);
    return reply(type, body);
  }),
];
