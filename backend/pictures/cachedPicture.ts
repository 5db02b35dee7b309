import { createHash } from 'node:crypto';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { stampOf } from '../../scripts/pictures/stamp.mjs';

const CACHE_FOLDER = 'node_modules/.cache/pictures';
/** Changes with the drawing code and with the encoder of the films: files of another version are deleted. */
const version = stampOf('backend/pictures', 'node_modules/h264-mp4-encoder/package.json');

async function deleteOtherVersions() {
  const otherVersions = (await readdir(CACHE_FOLDER)).filter((name) => name !== version);
  await Promise.all(otherVersions.map((name) => rm(`${CACHE_FOLDER}/${name}`, { recursive: true, force: true })));
}
deleteOtherVersions().catch(() => {});

async function store(file: string, picture: Uint8Array) {
  await mkdir(`${CACHE_FOLDER}/${version}`, { recursive: true });
  // The file gets its name only when it is complete: another process may read it at the same moment.
  await writeFile(`${file}-${process.pid}`, picture);
  await rename(`${file}-${process.pid}`, file);
}

/** Draws a picture, or reads the file that an earlier run has stored. */
export async function cachedPicture(address: string, draw: () => Promise<Uint8Array>): Promise<Uint8Array> {
  const file = `${CACHE_FOLDER}/${version}/${createHash('sha256').update(address).digest('hex')}`;
  const storedPicture = await readFile(file).catch(() => undefined);
  if (storedPicture) return storedPicture;
  const picture = await draw();
  // A picture that cannot be stored is drawn again next time.
  await store(file, picture).catch(() => {});
  return picture;
}
