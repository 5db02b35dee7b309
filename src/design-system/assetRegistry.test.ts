import keys from '../assets/keys.json';
import { assetRegistry } from './assetRegistry';

const maps = ['icon', 'image', 'animation'] as const;

test.each(maps)('the %s map holds exactly the keys of keys.json', (map) => {
  expect(Object.keys(assetRegistry[map]).sort()).toEqual([...keys[map]].sort());
  expect(Object.values(assetRegistry[map]).every(Boolean)).toBe(true);
});

test.each([
  // The key of an image, two keys that differ a little from existing ones, and names that every plain object has.
  ['icon', 'kavrin-logo-white'],
  ['image', 'brand-logo-15'],
  ['image', 'image_car_tyre'],
  ['icon', 'constructor'],
  ['animation', 'toString'],
] as const)('the %s map has nothing for "%s"', (map, key) => {
  expect((assetRegistry[map] as Record<string, unknown>)[key]).toBeUndefined();
});

test.each([
  ['apper-car', 375, 426],
  ['caret-down-white', 960, 960],
  ['icon-QuoteNoti-new', 24, 24],
  ['icon-ani-up', 72, 72],
  ['market-load-spinner', 500, 500],
  ['update-car', 273, 128],
  ['vehicle-inspect-analyze', 1125, 591],
] as const)('"%s" has the canvas that its screen is laid out for', (key, w, h) => {
  expect(assetRegistry.animation[key]).toMatchObject({ w, h });
});

/** A value in the Lottie format: `a` is 1 where it is animated, and `k` then has its key frames. */
type Track = { a: 0 | 1; k: { s: number[] }[] };
/** The position, rotation, scale and opacity of each layer. */
type AnimationDocument = { layers: { ks: { p: { x: Track; y: Track }; r: Track; s: Track; o: Track } }[] };

test.each([
  'caret-down-white',
  'driving-agent-call-loading',
  'market-load-spinner',
  'skeleton',
  'spinner',
  'update-car',
  'vehicle-inspect-analyze',
] as const)('"%s" loops without a jump', (key) => {
  const edgeValues = ({ a, k }: Track, fullTurn = Number.POSITIVE_INFINITY) =>
    a ? [k[0], k.at(-1)].map((stop) => stop?.s.map((value) => value % fullTurn)) : [];
  for (const { ks } of (assetRegistry.animation[key] as AnimationDocument).layers) {
    const [from, to] = edgeValues(ks.o);
    expect(to).toEqual(from);
    if (from?.[0] === 0) continue; // The layer is invisible at both ends: a jump does not show.
    for (const [start, end] of [edgeValues(ks.p.x), edgeValues(ks.p.y), edgeValues(ks.r, 360), edgeValues(ks.s)])
      expect(end).toEqual(start);
  }
});

/** Android packages a picture under its key in lower case, without hyphens: two keys must not become one name. */
test.each(['icon', 'image'] as const)('no two %s keys share a name on Android', (map) => {
  const names = keys[map].map((key) => key.toLowerCase().replace(/[^a-z0-9_]/g, ''));
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
});
