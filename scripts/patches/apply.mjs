// node scripts/patches/apply.mjs
// Mends faults in the native code of installed packages. Each installation calls this, and each set-up, which also finds
// packages that were copied here. Phone builds compile the mended files.
import { copyFileSync, existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { expoPatches } from './expo.mjs';
import { webViewPatches } from './webView.mjs';

/** For each file in node_modules: texts, and what takes their place. */
const patches = Object.entries({ ...expoPatches, ...webViewPatches });

/** The file's text with all patches. Computed from a copy of the original, so that a patch may change. */
function patchedText(path, replacements) {
  if (!existsSync(`${path}.original`)) copyFileSync(path, `${path}.original`);
  return replacements.reduce(
    (text, [from, to]) => {
      if (!text.includes(from))
        throw new Error(`${path} has changed: does it still need its patch in scripts/patches?`);
      return text.replaceAll(from, () => to);
    },
    readFileSync(`${path}.original`, 'utf8'),
  );
}

export function applyPatches() {
  for (const [file, replacements] of patches) {
    const path = `node_modules/${file}`;
    const text = patchedText(path, replacements);
    if (text === readFileSync(path, 'utf8')) continue;
    // The old file is replaced, never written into: other checkouts may share it by a hard link.
    const newPath = `${path}.${process.pid}`;
    writeFileSync(newPath, text);
    renameSync(newPath, path);
  }
}

if (process.argv[1]?.endsWith('apply.mjs')) applyPatches();
