import { createHash } from 'node:crypto';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { stampOf } from '../../scripts/pictures/stamp.mjs';

const HOME = 'node_modules/.cache/pictures';
const today = stampOf('backend/pictures', 'node_modules/h264-mp4-encoder/package.json');

async function forgetOthers() {
  const others = (await readdir(HOME)).filter((name) => name !== today);
  await Promise.all(others.map((name) => rm(`${HOME}/${name}`, { recursive: true, force: true })));
}
forgetOthers().catch(() => {});

async function keep(file: string, drawn: Uint8Array) {
  await mkdir(`${HOME}/${today}`, { recursive: true });
  // Moved there whole: another run may read it at the same moment.
  await writeFile(`${file}-${process.pid}`, drawn);
  await rename(`${file}-${process.pid}`, file);
}

/** Draws only what no run of the back end has drawn by today's rules. */
export async function kept(address: string, draw: () => Promise<Uint8Array>): Promise<Uint8Array> {
  const file = `${HOME}/${today}/${createHash('sha256').update(address).digest('hex')}`;
  const known = await readFile(file).catch(() => undefined);
  if (known) return known;
  const drawn = await draw();
  // What cannot be kept is drawn again next time.
  await keep(file, drawn).catch(() => {});
  return drawn;
}
