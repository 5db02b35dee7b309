// Draws the packaged pictures and animations when their rules, a picture file, or the drawing packages have changed.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { stampOf } from './stamp.mjs';

const root = fileURLToPath(new URL('../../', import.meta.url));
const target = `${root}src/assets/drawn`;
// Changes with the rules, the picture files and the drawing packages, and with these two scripts.
const sources = ['scripts/pictures/draw.mjs', 'scripts/pictures/write.ts', 'src/assets/files'];
const stamp = stampOf(...sources.map((path) => root + path).filter(existsSync));

const readLastStamp = () => {
  try {
    return readFileSync(`${target}/stamp`, 'utf8');
  } catch {
    return undefined;
  }
};

if (readLastStamp() !== stamp) {
  const startedAt = performance.now();
  console.log('Drawing the pictures…');
  mkdirSync(target, { recursive: true });
  const { tsImport } = await import('tsx/esm/api');
  const { writeAll } = await tsImport('./write.ts', import.meta.url);
  const { count, bytes } = await writeAll(target);
  writeFileSync(`${target}/stamp`, stamp);
  const seconds = ((performance.now() - startedAt) / 1000).toFixed(1);
  console.log(`${count} pictures and animations, ${(bytes / 2 ** 20).toFixed(1)} MB, in ${seconds} s`);
}
