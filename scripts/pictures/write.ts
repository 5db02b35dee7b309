import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { animations } from '../../src/assets/drawing/animations';
import { icons } from '../../src/assets/drawing/icons';
import { images } from '../../src/assets/drawing/images';
import { render } from '../../src/assets/drawing/render';

/** Writes every picture, animation and the registry of them into a folder; what is there unchanged stays untouched. */
export async function writeAll(folder: string) {
  const kept = new Set<string>();
  let bytes = 0;
  const write = (path: string, content: Uint8Array | string) => {
    const file = `${folder}/${path}`;
    const data = Buffer.from(content);
    kept.add(path);
    bytes += data.length;
    if (!existsSync(file) || !readFileSync(file).equals(data)) writeFileSync(file, data);
  };

  for (const [map, pictures] of Object.entries({ icon: icons, image: images })) {
    mkdirSync(`${folder}/${map}`, { recursive: true });
    await Promise.all(
      Object.entries(pictures).map(async ([key, picture]) => {
        const drawn = await render(picture);
        write(`${map}/${key}@${picture.density}x.png`, drawn);
      }),
    );
  }
  mkdirSync(`${folder}/animation`, { recursive: true });
  for (const [key, document] of Object.entries(animations)) write(`animation/${key}.json`, JSON.stringify(document));
  write('registry.ts', registry());
  return { count: kept.size - 1, bytes };
}

/** The typed list of what was drawn, with a `require` for each, as the bundler wants it. */
function registry() {
  const isName = /^[A-Za-z_$][\w$]*$/;
  const map = (name: string, keys: string[], extension: string) => [
    `export const ${name} = {`,
    ...keys.map((key) => `  ${isName.test(key) ? key : `'${key}'`}: require('./${name}/${key}.${extension}'),`),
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
