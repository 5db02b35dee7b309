import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { animations } from '../../src/assets/drawing/animations';
import { icons } from '../../src/assets/drawing/icons';
import { images } from '../../src/assets/drawing/images';
import { launcher } from '../../src/assets/drawing/launcher';
import { render } from '../../src/assets/drawing/render';
import { partnerPages } from '../../src/assets/drawing/server/partnerPages';
import { showroomPages } from '../../src/assets/drawing/server/showroomPages';
import type { Picture } from '../../src/assets/drawing/svg';
import { type PictureText, textsIn } from '../../src/assets/drawing/texts';

const FILE_TYPES = { svg: 'image/svg+xml', png: 'image/png' };

/** A file such as `src/assets/files/icon/icon-car-24.svg` takes the place of the drawing with that key, in its size. */
function fromFile(path: string, drawing: Picture): Picture {
  const type = (Object.keys(FILE_TYPES) as (keyof typeof FILE_TYPES)[]).find((each) => existsSync(`${path}.${each}`));
  if (!type) return drawing;
  const { width, height } = drawing;
  const data = readFileSync(`${path}.${type}`, 'base64');
  return {
    ...drawing,
    draw: () => `<image width="${width}" height="${height}" href="data:${FILE_TYPES[type]};base64,${data}"/>`,
  };
}

/** What is written in a picture. For a file that replaces a drawing it stands in a text file beside it. */
const readTexts = (path: string, picture: Picture) =>
  existsSync(`${path}.txt`) ? [{ top: 0, text: readFileSync(`${path}.txt`, 'utf8').trim() }] : textsIn(picture);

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
  for (const [mapName, picturesByKey] of Object.entries(pictureMaps)) {
    const filesFolder = `${folder}/../files/${mapName}`;
    for (const name of existsSync(filesFolder) ? readdirSync(filesFolder) : []) {
      if (!name.startsWith('.') && !(name.replace(/\.\w+$/, '') in picturesByKey))
        console.warn(`src/assets/files/${mapName}/${name} is not used: no picture has this key.`);
    }
  }
  const pictures = Object.entries(pictureMaps).flatMap(([mapName, picturesByKey]) =>
    Object.entries(picturesByKey).map(
      ([key, picture]) => [`${mapName}/${key}`, fromFile(`${folder}/../files/${mapName}/${key}`, picture)] as const,
    ),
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
  const packagedTexts = Object.entries(images).map(([key, drawing]) => {
    const path = `${folder}/../files/image/${key}`;
    return [key, readTexts(path, fromFile(path, drawing))] as const;
  });
  const serverTexts = Object.entries({ ...partnerPages, ...showroomPages }).map(
    ([file, picture]) => [file, textsIn(picture)] as const,
  );
  const texts = Object.fromEntries([...packagedTexts, ...serverTexts].filter(([, pieces]) => pieces.length > 0));
  write('registry.ts', registry(texts));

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
function registry(texts: Record<string, PictureText[]>) {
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
    `export const texts: Record<string, { top: number; text: string }[]> = ${JSON.stringify(texts, null, 2)};`,
    'export type IconKey = keyof typeof icon;',
    'export type ImageKey = keyof typeof image;',
    'export type AnimationKey = keyof typeof animation;',
    '',
  ].join('\n');
}
