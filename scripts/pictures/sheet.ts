import { writeFileSync } from 'node:fs';
import { icons } from '../../src/assets/drawing/icons';
import { images } from '../../src/assets/drawing/images';
import { render } from '../../src/assets/drawing/render';
import { at, box, type Picture, picture, words } from '../../src/assets/drawing/svg';

const EDGE = 1600;

type Cell = { width: number; height: number };
type Shown = readonly [key: string, picture: Picture];

/** White pictures get a dark background. The colours of masks do not count: masks paint nothing. */
const groundOf = (drawing: string) => {
  const colours = drawing.replace(/<mask.*?<\/mask>/g, '').match(/#[0-9a-f]{3,6}\b/gi) ?? [];
  return colours.every((colour) => /^#f+$/i.test(colour)) ? '#4B5563' : '#FFFFFF';
};

async function cellOf([key, shown]: Shown, { width, height }: Cell) {
  // The key stands in up to three lines below the picture.
  const room = height - 34;
  const scale = Math.min((width - 12) / shown.width, (room - 12) / shown.height, 2);
  const [wide, high] = [shown.width * scale, shown.height * scale];
  const png = (await render(shown)).toString('base64');
  const rows = key.match(new RegExp(`.{1,${Math.floor(width / 5.6)}}`, 'g')) ?? [];
  return [
    box(2, 2, width - 4, room - 4, groundOf(shown.draw()), 4, 'stroke="#EBECF0"'),
    `<image x="${(width - wide) / 2}" y="${(room - high) / 2}" width="${wide}" height="${high}" href="data:image/png;base64,${png}"/>`,
    ...rows.map((row, index) => words(row, width / 2, room + 9 + index * 11, { size: 10, align: 'middle' })),
  ].join('');
}

async function sheetsOf(name: string, shown: readonly Shown[], cell: Cell, folder: string) {
  const across = Math.floor(EDGE / cell.width);
  const onOne = across * Math.floor(EDGE / cell.height);
  const files: string[] = [];
  for (let first = 0; first < shown.length; first += onOne) {
    const part = shown.slice(first, first + onOne);
    const cells = await Promise.all(part.map((one) => cellOf(one, cell)));
    const placed = cells.map((drawn, index) =>
      at((index % across) * cell.width, Math.floor(index / across) * cell.height, drawn),
    );
    const height = Math.ceil(part.length / across) * cell.height;
    const sheet = picture(EDGE, height, () => box(0, 0, EDGE, height, '#FFFFFF') + placed.join(''));
    files.push(`${folder}/${name}-${files.length + 1}.png`);
    writeFileSync(files.at(-1) as string, await render({ ...sheet, density: 1 }));
  }
  return files;
}

export async function writeSheets(folder: string) {
  return [
    ...(await sheetsOf('icons', Object.entries(icons), { width: 114, height: 114 }, folder)),
    ...(await sheetsOf('images', Object.entries(images), { width: 200, height: 200 }, folder)),
  ];
}
