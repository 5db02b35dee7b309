import { createHash } from 'node:crypto';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { stampOf } from '../../scripts/pictures/stamp.mjs';

const HOME = 'node_modules/.cache/pictures';
/** Changes with the code that draws: pictures of another version are deleted. */
const version = stampOf('backend/pictures', 'node_modules/h264-mp4-encoder/package.json');

async function forgetOthers() {
  const others = (await readdir(HOME)).filter((name) => name !== version);
  await Promise.all(others.map((name) => rm(`${HOME}/${name}`, { recursive: true, force: true })));
}
forgetOthers().catch(() => {});

async function keep(file: string, drawn: Uint8Array) {
  await mkdir(`${HOME}/${version}`, { recursive: true });
  // Written under another name first: another run may read the file at the same moment.
  await writeFile(`${file}-${process.pid}`, drawn);
  await rename(`${file}-${process.pid}`, file);
}

/** Draws a picture, or reads the file that an earlier run of this version has kept. */
export async function cachedPicture(address: string, draw: () => Promise<Uint8Array>): Promise<Uint8Array> {
  const file = `${HOME}/${version}/${createHash('sha256').update(address).digest('hex')}`;
  const known = await readFile(file).catch(() => undefined);
  if (known) return known;
  const drawn = await draw();
  // A picture that cannot be stored is drawn again next time.
  await keep(file, drawn).catch(() => {});
  return drawn;
}
