import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { findWrongImports, importsIn } from './imports.mjs';

const errorsIn = (files) => findWrongImports(new Map(Object.entries(files))).join('\n');

test.each([
  ['src/core/session.ts', '@/api/cars', 'Imports run one way'],
  ['src/api/cars.ts', '@/gates/push', 'Imports run one way'],
  ['src/platform/back.web.ts', '../design-system/KVText', 'Imports run one way'],
  ['src/gates/push.ts', '@/features/home/HomeScreen', 'Imports run one way'],
  ['src/gates/push.ts', '@/app/screenTable', 'stands above them all'],
  ['src/features/home/HomeScreen.tsx', '@/features/my-car/useCars', 'src/features/my-car/shared.ts'],
  ['src/features/home/cards/Card.tsx', '../../my-car/useCars', 'src/features/my-car/shared.ts'],
  ['src/features/home/public.ts', './HomeScreen', 'no screens'],
  ['src/features/home/HomeScreen.tsx', '@/assets/drawn/registry', 'by their key'],
  ['src/features/home/HomeScreen.tsx', '../../../backend/world', 'never contains the local back end'],
])('%s must not import %s', (file, target, reason) => {
  expect(errorsIn({ [file]: `import { one } from '${target}';` })).toContain(reason);
  expect(errorsIn({ [file]: `const load = () => import('${target}');` })).toContain(reason);
});

test.each([
  ['src/features/home/HomeScreen.tsx', '@/features/my-car/public'],
  ['src/features/home/HomeScreen.tsx', './cards/Card'],
  ['src/features/home/HomeScreen.tsx', '@/gates/signIn'],
  ['src/features/home/HomeScreen.test.tsx', '@/app/App'],
  ['src/app/screenTable.ts', '@/features/my-car/screens'],
  ['src/app/Tabs.tsx', '@/features/my-car/CarTabScreen'],
  ['src/core/appStorage.ts', '@/platform/store'],
  ['src/platform/links.native.ts', '@/core/settings'],
  ['backend/cars/routes.ts', '@/api/cars'],
])('%s may import %s', (file, target) => {
  expect(errorsIn({ [file]: `import { one } from '${target}';` })).toBe('');
});

test('the back end takes no value from a file that needs a phone or a browser', () => {
  const files = { 'src/api/cars.ts': "import { settings } from '@/core/settings';", 'src/core/settings.web.ts': '' };
  const errorsFor = (text) => errorsIn({ ...files, 'backend/cars/routes.ts': text });
  expect(errorsFor("import { LIMIT } from '@/api/cars';")).toContain('needs src/core/settings.web.ts');
  expect(errorsFor("import { type Car } from '@/api/cars';")).toBe('');
});

test('an import cycle is reported once with all its files, also if only the browser side has it', () => {
  const files = {
    'src/core/a.ts': "import { b } from './b';",
    'src/core/b.web.ts': "import type { c } from './c';\nimport { c } from './c';",
    // An import of types closes no cycle.
    'src/core/b.native.ts': "import { type c } from './c';",
    'src/core/c.ts': "import { a } from '@/core/a';",
  };
  expect(errorsIn(files).match(/need each other/g)).toHaveLength(1);
  expect(errorsIn(files)).toContain('src/core/a.ts\n  → src/core/b.web.ts\n  → src/core/c.ts\n  → src/core/a.ts');
  // Nor does a file that loads later.
  expect(errorsIn({ ...files, 'src/core/c.ts': "const later = () => import('./a');" })).toBe('');
});

test('a cycle through an import of types is an error in the back end, whose types are inferred from its code', () => {
  const types = { 'one.ts': "import type { Two } from './two';", 'two.ts': "import { one } from './one';" };
  const inFolder = (folder) =>
    errorsIn(Object.fromEntries(Object.entries(types).map(([name, text]) => [`${folder}/${name}`, text])));
  expect([inFolder('backend'), inFolder('src/core')]).toEqual([expect.stringContaining('need each other'), '']);
});

test('imports are found in every form, with their lines, and not in comments', () => {
  const text = `// import { no } from './comment';
import {
  one,
  type Two,
} from './lines';
export { three } from './again';
import './effect';
const four = require('./old');`;
  expect(importsIn(text).map(({ target, line }) => `${target}:${line}`)).toEqual([
    './lines:5',
    './again:6',
    './effect:7',
    './old:8',
  ]);
});

test('lint refuses "export *", and Modal, Text and navigate except in the folders that build the app’s own', () => {
  const badCode = `import { Modal, Text } from 'react-native';
export * from './two';
export const go = (to: Navigation) => [to.navigate(), to?.navigate(), Modal, Text];
`;
  const folder = mkdtempSync(join(tmpdir(), 'lint-'));
  for (const path of ['biome.json', '.gitignore', 'scripts/lint'])
    cpSync(path, join(folder, path), { recursive: true });
  const lint = (file) => {
    mkdirSync(join(folder, dirname(file)), { recursive: true });
    writeFileSync(join(folder, file), badCode);
    return spawnSync(resolve('node_modules/.bin/biome'), ['lint', file], { cwd: folder, encoding: 'utf8' }).stderr;
  };
  const inFeature = lint('src/features/home/one.tsx');
  const inOverlay = lint('src/design-system/overlay/one.tsx');
  rmSync(folder, { recursive: true });

  for (const reason of ['Use KVText', 'Use OverlayWindow', 'export all']) expect(inFeature).toContain(reason);
  expect(inFeature.match(/Use push/g)).toHaveLength(2);
  expect(inOverlay).not.toMatch(/KVText|OverlayWindow/);
});
