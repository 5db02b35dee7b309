import { readFile } from 'node:fs/promises';
import { httpError } from './httpError';
import { get } from './route';
import type { Upload } from './upload';
import type { World } from './world';

/** Stores an uploaded file and returns its path below "/files". */
export function storeUpload(world: World, upload: Upload) {
  world.uploads.push(upload);
  return `/uploads/${world.uploads.length}/${upload.name}`;
}

const fileResponse = (type: string, body: Uint8Array<ArrayBuffer>) =>
  new Response(body, { headers: { 'content-type': type, 'cache-control': 'max-age=600' } });

// The drawing library reads Node's diagnostic report. With network data that takes seconds, as Node then looks up the
// host names of all open connections.
Object.assign(process.report, { excludeNetwork: true });

type UploadRequest = { world: World; params: { number: string } };
const sendUpload = ({ world, params }: UploadRequest) => {
  const upload = world.uploads[Number(params.number) - 1];
  return upload ? fileResponse(upload.type, upload.bytes) : new Response(null, { status: 404 });
};

export const fileRoutes = [
  get('/files/uploads/:number/:name', sendUpload),
  /** The photos of damage estimates, which the app reads below `KAVRIN_SERVICE_ASSETS_URL`. */
  get('/files/service/uploads/:number/:name', sendUpload),
  /** The font of the web pages. */
  get('/files/fonts/:name', async ({ params: { name } }) => {
    if (!/^\w+$/.test(name)) throw httpError(404);
    return fileResponse(
      'font/woff2',
      new Uint8Array(
        await readFile(`node_modules/pretendard/dist/web/static/woff2-subset/Pretendard-${name}.subset.woff2`),
      ),
    );
  }),
  /** For every other address, a picture is drawn that fits the words in the address. */
  get('/files/**', async ({ request }) => {
    // The drawing library loads with the first picture. The development server's loader cannot follow an import() here.
    const { pictureFor }: typeof import('./pictures/pictureFor') = require('./pictures/pictureFor');
    const { pathname, search } = new URL(request.url);
    const { type, body } = await pictureFor(pathname + search);
    return fileResponse(type, body);
  }),
];
