// Checks the import rules: one way down, features apart, no cycles. `npm run check` runs it.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';

const ONE_WAY = 'Imports run one way: features → gates → design-system, api → platform, core.';
const BASE = ['core', 'platform'];
/** The layers of src/ that each layer may use besides itself. */
const MAY_USE = {
  core: BASE,
  platform: BASE,
  api: BASE,
  'design-system': [...BASE, 'assets'],
  gates: [...BASE, 'api', 'design-system'],
  features: [...BASE, 'api', 'design-system', 'gates'],
  assets: [],
};

/** "src/features/home/HomeScreen.tsx" → { layer: 'features', feature: 'home', file: 'HomeScreen' } */
function placeOf(path) {
  if (path.startsWith('src/app/')) return { layer: 'app' };
  const [, layer, feature, ...rest] = path.split('/');
  return layer === 'features' ? { layer, feature, file: rest.join('/').replace(/\.tsx?$/, '') } : { layer };
}

/** The reason why `from` must not import `to`, and what to do instead; undefined when it may. */
function objection(from, to) {
  const here = placeOf(from);
  const there = placeOf(to);
  if (!from.startsWith('src/') || /\.test\.tsx?$/.test(from)) return undefined;
  if (/^(backend|test|journeys|scripts)\//.test(to)) {
    return 'The app never contains the local back end, tests or scripts. Move what both need into src/core/.';
  }
  if (!to.startsWith('src/')) return undefined;
  if (here.feature && ['public', 'shared'].includes(here.file) && /Screen$/.test(to.replace(/\.tsx?$/, ''))) {
    return "A public.ts or shared.ts offers hooks, types, components and open-functions, no screens: others open a screen by its route's name, and src/app takes it from its own file.";
  }
  if (here.feature && here.feature === there.feature) return undefined;
  if (there.feature && here.layer === 'features') {
    if (there.file === 'public' || there.file === 'shared') return undefined;
    return `A feature's files are its own. Open its screen by the route's name, read its data by a query key of src/api/, or export what you need from src/features/${there.feature}/shared.ts (public.ts is for what the app's start needs).`;
  }
  if (here.layer === 'app' || here.layer === there.layer || MAY_USE[here.layer]?.includes(there.layer))
    return undefined;
  if (there.layer === 'app') return 'src/app joins the features and stands above them all: only index.ts imports it.';
  if (there.layer === 'assets')
    return 'Pictures are shown by their key, through the asset registry of src/design-system/.';
  return `${ONE_WAY} Move what both need down into core, or let the caller pass it in.`;
}

const FORMS = [
  [/^(?:import|export)\s([^'"`;]*?)\bfrom '([^']+)'/gm, (names) => (isTypes(names) ? 'type' : 'now')],
  [/^(import) '([^']+)'/gm, () => 'now'],
  [/\b(require)\('([^']+)'\)/g, () => 'now'],
  [/\b(import)\(\s*'([^']+)'\s*\)/g, () => 'later'],
];
const isTypes = (names) => /^type\s/.test(names) || /^\{(\s*type [^,}]+,?)+\s*\}/.test(names);

/** The imports of a source text. `when`: "now", "later" (when first needed) or "type" (gone at run time). */
export function importsIn(text) {
  const code = text.replace(/^[ \t]*(\/\/|\*|\/\*).*$/gm, '');
  return FORMS.flatMap(([form, when]) =>
    Array.from(code.matchAll(form), ({ 0: whole, 1: names, 2: target, index }) => ({
      target,
      when: when(names),
      line: code.slice(0, index + whole.length).split('\n').length,
    })),
  );
}

const ENDINGS = ['.ts', '.tsx', '/index.ts', '/index.tsx', ''];
const SIDES = { phone: ['.native.ts', '.native.tsx', ...ENDINGS], browser: ['.web.ts', '.web.tsx', ...ENDINGS] };

const inProject = (target, from) => {
  if (target.startsWith('@/')) return join('src', target.slice(2));
  return target.startsWith('.') ? normalize(join(dirname(from), target)) : undefined;
};

/** Every cycle of files that need each other, as a list of paths. */
function cyclesIn(needs) {
  const cycles = [];
  const done = new Set();
  /** `chain`: the files that led here, each needing the next. */
  const visit = (file, chain) => {
    if (chain.includes(file)) cycles.push([...chain.slice(chain.indexOf(file)), file]);
    if (done.has(file)) return;
    done.add(file);
    for (const next of needs.get(file) ?? []) visit(next, [...chain, file]);
  };
  for (const file of needs.keys()) visit(file, []);
  return cycles;
}

/** The first phone or browser side (`x.native.ts`, `x.web.ts`) that the file needs. Node can load neither. */
function sideNeededBy(file, needs, seen = new Set()) {
  if (/\.(web|native)\.tsx?$/.test(file)) return file;
  if (seen.has(file)) return undefined;
  seen.add(file);
  for (const next of needs.get(file) ?? []) {
    const side = sideNeededBy(next, needs, seen);
    if (side) return side;
  }
  return undefined;
}

/** `sources`: text by path. Returns one message for each wrong import and each cycle. */
export function findWrongImports(sources) {
  const wrong = [];
  const needs = { phone: new Map(), browser: new Map() };
  const intoBackend = [];
  for (const [file, text] of sources) {
    for (const { target, when, line } of importsIn(text)) {
      const path = inProject(target, file);
      if (!path) continue;
      const found = (side) => SIDES[side].map((ending) => path + ending).find((one) => sources.has(one));
      const reason = objection(file, found('phone') ?? found('browser') ?? path);
      if (reason) wrong.push(`${file}:${line} imports '${target}'\n  ${reason}`);
      if (when === 'now' && file.startsWith('backend/') && path.startsWith('src/'))
        intoBackend.push({ needed: found('browser') ?? path, text: `${file}:${line} imports '${target}'` });
      // The back end's types are inferred from its code, so there a cycle of types is as bad as a cycle of code.
      const counts = when === 'now' || (when === 'type' && file.startsWith('backend/'));
      for (const side of counts ? ['phone', 'browser'] : []) {
        const needed = found(side);
        if (needed && needed !== file) needs[side].set(file, [...(needs[side].get(file) ?? []), needed]);
      }
    }
  }
  for (const { needed, text } of intoBackend) {
    const side = sideNeededBy(needed, needs.browser);
    if (side)
      wrong.push(
        `${text}\n  It needs ${side}, which the back end cannot load. Import types only, or move the value into a file without such imports.`,
      );
  }
  const cycles = [...cyclesIn(needs.phone), ...cyclesIn(needs.browser)].map(
    (files) =>
      `${files.join('\n  → ')}\n  These files need each other, so none of them can be read or loaded first. Move what they share into a file of its own.`,
  );
  return [...wrong, ...new Set(cycles)];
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
  const wrong = findWrongImports(sources);
  console.log(
    wrong.length > 0 ? `${wrong.join('\n\n')}\n\n${wrong.length} wrong` : `${sources.size} files, imports in order`,
  );
  process.exitCode = wrong.length > 0 ? 1 : 0;
}
