import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { animations } from '../../src/assets/drawing/animations';
import { icons } from '../../src/assets/drawing/icons';
import { images } from '../../src/assets/drawing/images';
import { launcher } from '../../src/assets/drawing/launcher';
import { render } from '../../src/assets/drawing/render';

/** Writes all pictures and animations, and their registry, into a folder. Unchanged files stay untouched. */
export async function writeAll(folder: string) {
  const writtenPaths = new Set<string>();
  let bytes = 0;
  const write = (path: string, content: Uint8Array | string) => {
    const file = `${folder}/${path}`;
    const data = Buffer.from(content);
    writtenPaths.add(path);
    if (!existsSync(file) || !readFileSync(file).equals(data)) writeFileSync(file, data);
    return data.length;
  };

  const pictureMaps = { icon: icons, image: images };
  for (const mapName of [...Object.keys(pictureMaps), 'animation'])
    mkdirSync(`${folder}/${mapName}`, { recursive: true });
  const pictures = Object.entries(pictureMaps).flatMap(([mapName, picturesByKey]) =>
    Object.entries(picturesByKey).map(([key, picture]) => [`${mapName}/${key}`, picture] as const),
  );
  await Promise.all(
    pictures.map(async ([path, picture]) => {
      const png = await render(picture);
      bytes += write(`${path}@${picture.density}x.png`, png);
      // A browser build drops the density from the file's name and would not find the picture: it gets its own.
      write(`${path}.web.png`, png);
    }),
  );
  for (const [key, document] of Object.entries(animations)) {
    bytes += write(`animation/${key}.json`, JSON.stringify(document));
  }
  mkdirSync(`${folder}/launcher`, { recursive: true });
  for (const [name, picture] of Object.entries(launcher)) write(`launcher/${name}.png`, await render(picture));
  write('registry.ts', registry());

  for (const mapName of [...Object.keys(pictureMaps), 'animation']) {
    for (const name of readdirSync(`${folder}/${mapName}`)) {
      if (!writtenPaths.has(`${mapName}/${name}`)) rmSync(`${folder}/${mapName}/${name}`);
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
  const recordLines = (name: string, keys: string[], extension: string) => [
    `export const ${name} = {`,
    ...keys.map(
      (key) => `  get ${isName.test(key) ? key : `'${key}'`}() { return require('./${name}/${key}.${extension}'); },`,
    ),
    '};',
  ];
  return [
    '// Written by scripts/pictures/draw.mjs.',
    ...recordLines('icon', Object.keys(icons), 'png'),
    ...recordLines('image', Object.keys(images), 'png'),
    ...recordLines('animation', Object.keys(animations), 'json'),
    'export type IconKey = keyof typeof icon;',
    'export type ImageKey = keyof typeof image;',
    'export type AnimationKey = keyof typeof animation;',
    '',
  ].join('\n');
}
