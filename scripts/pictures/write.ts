import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { animations } from '../../src/assets/drawing/animations';
import { icons } from '../../src/assets/drawing/icons';
import { images } from '../../src/assets/drawing/images';
import { launcher } from '../../src/assets/drawing/launcher';
import { render } from '../../src/assets/drawing/render';

/** Writes all pictures and animations, and their registry, into a folder. Unchanged files stay untouched. */
export async function writeAll(folder: string) {
  const written = new Set<string>();
  let bytes = 0;
  const write = (path: string, content: Uint8Array | string) => {
    const file = `${folder}/${path}`;
    const data = Buffer.from(content);
    written.add(path);
    if (!existsSync(file) || !readFileSync(file).equals(data)) writeFileSync(file, data);
    return data.length;
  };

  const maps = { icon: icons, image: images };
  for (const map of [...Object.keys(maps), 'animation']) mkdirSync(`${folder}/${map}`, { recursive: true });
  const pictures = Object.entries(maps).flatMap(([map, all]) =>
    Object.entries(all).map(([key, picture]) => [`${map}/${key}`, picture] as const),
  );
  await Promise.all(
    pictures.map(async ([path, picture]) => {
      const drawn = await render(picture);
      bytes += write(`${path}@${picture.density}x.png`, drawn);
      // A browser build drops the density from the file's name and would not find the picture: it gets its own.
      write(`${path}.web.png`, drawn);
    }),
  );
  for (const [key, document] of Object.entries(animations)) {
    bytes += write(`animation/${key}.json`, JSON.stringify(document));
  }
  mkdirSync(`${folder}/launcher`, { recursive: true });
  for (const [name, picture] of Object.entries(launcher)) write(`launcher/${name}.png`, await render(picture));
  write('registry.ts', registry());

  for (const map of [...Object.keys(maps), 'animation']) {
    for (const name of readdirSync(`${folder}/${map}`)) {
      if (!written.has(`${map}/${name}`)) rmSync(`${folder}/${map}/${name}`);
    }
  }
  return { count: pictures.length + Object.keys(animations).length, bytes };
}

/**
 * The typed list of the drawn files. The bundler needs a `require` with a fixed path for each; it runs when the picture
 * is first read.
 */
function registry() {
  const isName = /^[A-Za-z_$][\w$]*$/;
  const map = (name: string, keys: string[], extension: string) => [
    `export const ${name} = {`,
    ...keys.map(
      (key) => `  get ${isName.test(key) ? key : `'${key}'`}() { return require('./${name}/${key}.${extension}'); },`,
    ),
    '};',
  ];
  return [
    '// Written by scripts/pictures/draw.mjs.',
    ...map('icon', Object.keys(icons), 'png'),
    ...map('image', Object.keys(images), 'png'),
    ...map('animation', Object.keys(animations), 'json'),
    'export type IconKey = keyof typeof icon;',
    'export type ImageKey = keyof typeof image;',
    'export type AnimationKey = keyof typeof animation;',
    '',
  ].join('\n');
}
