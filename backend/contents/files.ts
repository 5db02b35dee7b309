import { httpError } from '../httpError';
import { get } from '../route';
import { episodes } from './episodes';
import { tune } from './tune';

/** The whole file or, when the user has moved the position in the player, the requested range of bytes. */
function createFileResponse(file: Uint8Array<ArrayBuffer>, range: string | null) {
  const headers = { 'content-type': 'audio/wav', 'accept-ranges': 'bytes' };
  const [, firstByte, lastByte] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? [];
  if (!firstByte) return new Response(file, { headers });
  const start = Number(firstByte);
  const end = Math.min(lastByte ? Number(lastByte) : Number.POSITIVE_INFINITY, file.length - 1);
  if (start > end) return new Response(null, { status: 416, headers: { 'content-range': `bytes */${file.length}` } });
  return new Response(file.subarray(start, end + 1), {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${file.length}` },
  });
}

export const contentsFiles = [
  /** A tune in place of a real episode. */
  get('/files/episodes/:name', ({ params, request }) => {
    const episode = episodes.find(({ id }) => params.name === `${id}.mp3`);
    if (!episode) throw httpError(404);
    return createFileResponse(tune(episode.id), request.headers.get('range'));
  }),
  get('/files/dishes/:name', async ({ params }) => {
    // The drawing library loads with the first dish. The development server's loader cannot follow an import() here.
    const { drawDish }: typeof import('./dish') = require('./dish');
    const picture = await drawDish(params.name.replace('.png', ''));
    if (!picture) throw httpError(404);
    return new Response(picture, { headers: { 'content-type': 'image/png', 'cache-control': 'max-age=600' } });
  }),
];
