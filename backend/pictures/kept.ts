import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { packageFile } from '@/assets/drawing/packageFile';

const HOME = 'node_modules/.cache/pictures';

/** Changes with every rule of drawing and every package that draws. */
const stamp = () =>
  [
    ...['src/assets/drawing', 'backend/pictures'].flatMap((folder) =>
      readdirSync(folder, { recursive: true })
        .map((name) => `${folder}/${name}`)
        .filter((file) => statSync(file).isFile())
        .sort(),
    ),
    ...['@resvg/resvg-js', 'pretendard', 'h264-mp4-encoder'].map((name) => packageFile(`${name}/package.json`)),
  ]
    .reduce((hash, file) => hash.update(readFileSync(file)), createHash('sha256'))
    .digest('hex');

async function forgetOthers(today: string) {
  const others = (await readdir(HOME)).filter((name) => name !== today);
  await Promise.all(others.map((name) => rm(`${HOME}/${name}`, { recursive: true, force: true })));
}

async function keep(folder: string, name: string, drawn: Uint8Array) {
  await mkdir(folder, { recursive: true });
  // Moved there whole: another run may read it at the same moment.
  await writeFile(`${folder}/${name}-${process.pid}`, drawn);
  await rename(`${folder}/${name}-${process.pid}`, `${folder}/${name}`);
}

let today: string | undefined;

/** Draws only what no run of the back end has drawn by today's rules. */
export async function kept(address: string, draw: () => Promise<Uint8Array>): Promise<Uint8Array> {
  if (!today) {
    today = stamp();
    forgetOthers(today).catch(() => {});
  }
  const name = createHash('sha256').update(address).digest('hex');
  const known = await readFile(`${HOME}/${today}/${name}`).catch(() => undefined);
  if (known) return known;
  const drawn = await draw();
  // What cannot be kept is drawn again next time.
  await keep(`${HOME}/${today}`, name, drawn).catch(() => {});
  return drawn;
}
