// Checks the import rules: layers import only the layers below them, features do not import each other's files, and no
// files import each other in a circle. `npm run check` runs this.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';

const DIRECTION_RULE = 'Imports run one way: features → gates → design-system, api → platform, core.';
const BASE = ['core', 'platform'];
/** The layers of src/ that each layer may use besides itself. */
const ALLOWED_LAYERS = {
  core: BASE,
  platform: BASE,
  api: BASE,
  'design-system': [...BASE, 'assets'],
  gates: [...BASE, 'api', 'design-system'],
  features: [...BASE, 'api', 'design-system', 'gates'],
  assets: [],
};

/** "src/features/home/HomeScreen.tsx" → { layer: 'features', feature: 'home', file: 'HomeScreen' } */
function describePath(path) {
  if (path.startsWith('src/app/')) return { layer: 'app' };
  const [, layer, feature, ...rest] = path.split('/');
  return layer === 'features' ? { layer, feature, file: rest.join('/').replace(/\.tsx?$/, '') } : { layer };
}

/** The reason why `from` must not import `to`, and what to do instead; undefined when it may. */
function reasonAgainst(from, to) {
  const importer = describePath(from);
  const imported = describePath(to);
  if (!from.startsWith('src/') || /\.test\.tsx?$/.test(from)) return undefined;
  if (/^(backend|test|journeys|scripts)\//.test(to)) {
    return 'The app never contains the local back end, tests or scripts. Move what both need into src/core/.';
  }
  if (!to.startsWith('src/')) return undefined;
  if (importer.feature && ['public', 'shared'].includes(importer.file) && /Screen$/.test(to.replace(/\.tsx?$/, ''))) {
    return "A public.ts or shared.ts offers hooks, types, components and open-functions, no screens: others open a screen by its route's name, and src/app takes it from its own file.";
  }
  if (importer.feature && importer.feature === imported.feature) return undefined;
  if (imported.feature && importer.layer === 'features') {
    if (imported.file === 'public' || imported.file === 'shared') return undefined;
    return `A feature's files are its own. Open its screen by the route's name, read its data by a query key of src/api/, or export what you need from src/features/${imported.feature}/shared.ts (public.ts is for what the app's start needs).`;
  }
  if (
    importer.layer === 'app' ||
    importer.layer === imported.layer ||
    ALLOWED_LAYERS[importer.layer]?.includes(imported.layer)
  )
    return undefined;
  if (imported.layer === 'app')
    return 'src/app joins the features and stands above them all: only index.ts imports it.';
  if (imported.layer === 'assets')
    return 'Pictures are shown by their key, through the asset registry of src/design-system/.';
  return `${DIRECTION_RULE} Move what both need down into core, or let the caller pass it in.`;
}

const IMPORT_FORMS = [
  [
    /^(?:import|export)\s([^'"`;]*?)\bfrom '([^']+)'/gm,
    (importedNames) => (importsOnlyTypes(importedNames) ? 'type' : 'static'),
  ],
  [/^(import) '([^']+)'/gm, () => 'static'],
  [/\b(require)\('([^']+)'\)/g, () => 'static'],
  [/\b(import)\(\s*'([^']+)'\s*\)/g, () => 'dynamic'],
];
const importsOnlyTypes = (importedNames) =>
  /^type\s/.test(importedNames) || /^\{(\s*type [^,}]+,?)+\s*\}/.test(importedNames);

/** The imports of a source text. `kind`: "static", "dynamic" (`import()`) or "type" (gone at run time). */
export function importsIn(text) {
  const code = text.replace(/^[ \t]*(\/\/|\*|\/\*).*$/gm, '');
  return IMPORT_FORMS.flatMap(([form, kindOf]) =>
    Array.from(code.matchAll(form), ({ 0: statement, 1: importedNames, 2: target, index }) => ({
      target,
      kind: kindOf(importedNames),
      line: code.slice(0, index + statement.length).split('\n').length,
    })),
  );
}

const EXTENSIONS = ['.ts', '.tsx', '/index.ts', '/index.tsx', ''];
const EXTENSIONS_BY_SIDE = {
  phone: ['.native.ts', '.native.tsx', ...EXTENSIONS],
  browser: ['.web.ts', '.web.tsx', ...EXTENSIONS],
};

const resolvePath = (target, from) => {
  if (target.startsWith('@/')) return join('src', target.slice(2));
  return target.startsWith('.') ? normalize(join(dirname(from), target)) : undefined;
};

/** Every cycle of files that import each other, as a list of paths. */
function cyclesIn(dependencies) {
  const cycles = [];
  const visited = new Set();
  /** `chain`: the files that led to this one, each importing the next. */
  const visit = (file, chain) => {
    if (chain.includes(file)) cycles.push([...chain.slice(chain.indexOf(file)), file]);
    if (visited.has(file)) return;
    visited.add(file);
    for (const dependency of dependencies.get(file) ?? []) visit(dependency, [...chain, file]);
  };
  for (const file of dependencies.keys()) visit(file, []);
  return cycles;
}

/**
 * The first phone or browser side (`x.native.ts`, `x.web.ts`) that the file imports, also indirectly. Node can load
 * neither.
 */
function sideNeededBy(file, dependencies, visited = new Set()) {
  if (/\.(web|native)\.tsx?$/.test(file)) return file;
  if (visited.has(file)) return undefined;
  visited.add(file);
  for (const dependency of dependencies.get(file) ?? []) {
    const side = sideNeededBy(dependency, dependencies, visited);
    if (side) return side;
  }
  return undefined;
}

/** `sources`: text by path. Returns one message for each wrong import and each cycle. */
export function findWrongImports(sources) {
  const errors = [];
  const dependencies = { phone: new Map(), browser: new Map() };
  const backendImports = [];
  for (const [file, text] of sources) {
    for (const { target, kind, line } of importsIn(text)) {
      const path = resolvePath(target, file);
      if (!path) continue;
      const resolveFor = (side) =>
        EXTENSIONS_BY_SIDE[side].map((extension) => path + extension).find((candidate) => sources.has(candidate));
      const reason = reasonAgainst(file, resolveFor('phone') ?? resolveFor('browser') ?? path);
      if (reason) errors.push(`${file}:${line} imports '${target}'\n  ${reason}`);
      if (kind === 'static' && file.startsWith('backend/') && path.startsWith('src/'))
        backendImports.push({ neededFile: resolveFor('browser') ?? path, text: `${file}:${line} imports '${target}'` });
      // The back end's types are inferred from its code, so there a cycle of types is as bad as a cycle of code.
      const canFormCycle = kind === 'static' || (kind === 'type' && file.startsWith('backend/'));
      for (const side of canFormCycle ? ['phone', 'browser'] : []) {
        const neededFile = resolveFor(side);
        if (neededFile) dependencies[side].set(file, [...(dependencies[side].get(file) ?? []), neededFile]);
      }
    }
  }
  for (const { neededFile, text } of backendImports) {
    const side = sideNeededBy(neededFile, dependencies.browser);
    if (side)
      errors.push(
        `${text}\n  It needs ${side}, which the back end cannot load. Import types only, or move the value into a file without such imports.`,
      );
  }
  const cycles = [...cyclesIn(dependencies.phone), ...cyclesIn(dependencies.browser)].map(
    (files) =>
      `${files.join('\n  → ')}\n  These files need each other, so none of them can be read or loaded first. Move what they share into a file of its own.`,
  );
  return [...errors, ...new Set(cycles)];
}

function readSources(root) {
  const files = ['src', 'backend', 'test', 'journeys'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true }).map((name) => join(folder, name)),
  );
  const code = files.filter((name) => /\.tsx?$/.test(name) && !name.startsWith('src/assets/drawn/'));
  return new Map(code.map((name) => [name, readFileSync(join(root, name), 'utf8')]));
}

if (process.argv[1]?.endsWith('imports.mjs')) {
  const sources = readSources('.');
  const errors = findWrongImports(sources);
  console.log(
    errors.length > 0 ? `${errors.join('\n\n')}\n\n${errors.length} wrong` : `${sources.size} files, imports in order`,
  );
  process.exitCode = errors.length > 0 ? 1 : 0;
}
