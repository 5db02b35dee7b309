// Draws the packaged pictures and animations when their rules, or the packages they are drawn with, have changed.
import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../../', import.meta.url));
const { resolve } = createRequire(import.meta.url);
const rules = `${root}src/assets/drawing`;
const target = `${root}src/assets/drawn`;

const sources = [
  ...readdirSync(rules, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => `${entry.parentPath ?? entry.path}/${entry.name}`)
    .sort(),
  ...['draw.mjs', 'write.ts'].map((name) => `${root}scripts/pictures/${name}`),
  ...['mingcute', 'mdi', 'fluent-emoji-flat'].map((set) => resolve(`@iconify-json/${set}/package.json`)),
  resolve('@resvg/resvg-js/package.json'),
  resolve('pretendard/package.json'),
];
const stamp = sources.reduce((hash, file) => hash.update(readFileSync(file)), createHash('sha256')).digest('hex');

const drawn = () => {
  try {
    return readFileSync(`${target}/stamp`, 'utf8');
  } catch {
    return undefined;
  }
};

if (drawn() !== stamp) {
  const since = performance.now();
  console.log('Drawing the pictures…');
  mkdirSync(target, { recursive: true });
  const { tsImport } = await import('tsx/esm/api');
  const { writeAll } = await tsImport('./write.ts', import.meta.url);
  const { count, bytes } = await writeAll(target);
  writeFileSync(`${target}/stamp`, stamp);
  const seconds = ((performance.now() - since) / 1000).toFixed(1);
  console.log(`${count} pictures and animations, ${(bytes / 2 ** 20).toFixed(1)} MB, in ${seconds} s`);
}
