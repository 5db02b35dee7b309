import { writeFileSync } from 'node:fs';
import { icons } from '../../src/assets/drawing/icons';
import { images } from '../../src/assets/drawing/images';
import { render } from '../../src/assets/drawing/render';
import { type Picture, picture, rect, textLine, translate } from '../../src/assets/drawing/svg';

const SHEET_SIZE = 1600;
/** The width of a letter in the keys below the pictures. */
const LETTER_WIDTH = 5.6;

type Cell = { width: number; height: number };
type PictureEntry = readonly [key: string, picture: Picture];

/** White pictures get a dark background. The colours of masks do not count: masks paint nothing. */
const backgroundOf = (drawing: string) => {
  const colours = drawing.replace(/<mask.*?<\/mask>/g, '').match(/#[0-9a-f]{3,6}\b/gi) ?? [];
  return colours.every((colour) => /^#f+$/i.test(colour)) ? '#4B5563' : '#FFFFFF';
};

async function cellOf([key, shownPicture]: PictureEntry, { width, height }: Cell) {
  // Below the picture is room for three lines with its key.
  const pictureHeight = height - 34;
  const scale = Math.min((width - 12) / shownPicture.width, (pictureHeight - 12) / shownPicture.height, 2);
  const [drawnWidth, drawnHeight] = [shownPicture.width * scale, shownPicture.height * scale];
  const png = (await render(shownPicture)).toString('base64');
  const keyLines = key.match(new RegExp(`.{1,${Math.floor(width / LETTER_WIDTH)}}`, 'g')) ?? [];
  return [
    rect(2, 2, width - 4, pictureHeight - 4, backgroundOf(shownPicture.draw()), 4, 'stroke="#EBECF0"'),
    `<image x="${(width - drawnWidth) / 2}" y="${(pictureHeight - drawnHeight) / 2}" width="${drawnWidth}" height="${drawnHeight}" href="data:image/png;base64,${png}"/>`,
    ...keyLines.map((keyLine, index) =>
      textLine(keyLine, width / 2, pictureHeight + 9 + index * 11, { size: 10, align: 'middle' }),
    ),
  ].join('');
}

async function sheetsOf(name: string, entries: readonly PictureEntry[], cell: Cell, folder: string) {
  const columns = Math.floor(SHEET_SIZE / cell.width);
  const cellsPerSheet = columns * Math.floor(SHEET_SIZE / cell.height);
  const files: string[] = [];
  for (let firstIndex = 0; firstIndex < entries.length; firstIndex += cellsPerSheet) {
    const sheetEntries = entries.slice(firstIndex, firstIndex + cellsPerSheet);
    const cells = await Promise.all(sheetEntries.map((entry) => cellOf(entry, cell)));
    const placedCells = cells.map((cellDrawing, index) =>
      translate((index % columns) * cell.width, Math.floor(index / columns) * cell.height, cellDrawing),
    );
    const height = Math.ceil(sheetEntries.length / columns) * cell.height;
    const sheet = picture(SHEET_SIZE, height, () => rect(0, 0, SHEET_SIZE, height, '#FFFFFF') + placedCells.join(''));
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
