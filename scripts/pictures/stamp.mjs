import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';

const rulesFolder = fileURLToPath(new URL('../../src/assets/drawing', import.meta.url));
const { resolve } = createRequire(import.meta.url);
const packages = [
  ...['mingcute', 'mdi', 'fluent-emoji-flat'].map((set) => `@iconify-json/${set}`),
  '@resvg/resvg-js',
  'pretendard',
];

const filesIn = (path) =>
  statSync(path).isFile()
    ? [path]
    : readdirSync(path, { recursive: true, withFileTypes: true })
        .filter((entry) => entry.isFile())
        .map((entry) => `${entry.parentPath ?? entry.path}/${entry.name}`)
        .sort();

/** A text that changes with every drawing rule, every drawing package, and all files in the given places. */
export const stampOf = (...paths) =>
  [...filesIn(rulesFolder), ...packages.map((name) => resolve(`${name}/package.json`)), ...paths.flatMap(filesIn)]
    .reduce((hash, file) => hash.update(readFileSync(file)), createHash('sha256'))
    .digest('hex');
