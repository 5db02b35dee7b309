import { readFile } from 'node:fs/promises';
import { httpError } from './httpError';
import { get } from './route';
import type { Upload } from './upload';
import type { World } from './world';

/** Keeps an uploaded file, and returns its path below the address of all files. */
export function storeUpload(world: World, upload: Upload) {
  world.uploads.push(upload);
  return `/uploads/${world.uploads.length}/${upload.name}`;
}

const reply = (type: string, body: Uint8Array<ArrayBuffer>) =>
  new Response(body, { headers: { 'content-type': type, 'cache-control': 'max-age=600' } });

// The drawing library asks Node for a report, which would wait seconds for the host names of all open connections.
Object.assign(process.report, { excludeNetwork: true });

type Asked = { world: World; params: { number: string } };
const uploaded = ({ world, params }: Asked) => {
  const upload = world.uploads[Number(params.number) - 1];
  return upload ? reply(upload.type, upload.bytes) : new Response(null, { status: 404 });
};

export const fileRoutes = [
  get('/files/uploads/:number/:name', uploaded),
  /** The photos of damage estimates, which the app reads below `KAVRIN_SERVICE_ASSETS_URL`. */
  get('/files/service/uploads/:number/:name', uploaded),
  /** The font of the pages. */
  get('/files/fonts/:name', async ({ params: { name } }) => {
    if (!/^\w+$/.test(name)) throw httpError(404);
    return reply(
      'font/woff2',
      new Uint8Array(
        await readFile(`node_modules/pretendard/dist/web/static/woff2-subset/Pretendard-${name}.subset.woff2`),
      ),
    );
  }),
  /** Every other address has a picture, drawn from its name. */
  get('/files/**', async ({ request }) => {
    // The drawing library loads with the first picture. The development server's loader cannot follow an import() here.
    const { pictureFor }: typeof import('./pictures/pictureFor') = require('./pictures/pictureFor');
    const { pathname, search } = new URL(request.url);
    const { type, body } = await pictureFor(pathname + search);
    return reply(type, body);
  }),
];
