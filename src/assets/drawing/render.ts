import { Resvg, renderAsync } from '@resvg/resvg-js';
import { packageFile } from './packageFile';
import type { Picture } from './svg';

const weights = { 400: 'Regular', 500: 'Medium', 700: 'Bold', 800: 'ExtraBold' };

const svgDocument = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${body}</svg>`;

/** Loads only the font weights that the drawing uses, because each costs time. */
const fontsFor = (body: string) => ({
  loadSystemFonts: false,
  defaultFontFamily: 'Pretendard',
  fontFiles: Object.entries(weights)
    .filter(([weight]) => body.includes(`font-weight="${weight}"`))
    .map(([, name]) => packageFile(`pretendard/dist/public/static/alternative/Pretendard-${name}.ttf`)),
});

/** The picture in pixels: four bytes for each. */
export function pixelsOf({ width, height, density, draw }: Picture) {
  const body = draw();
  const options = { fitTo: { mode: 'zoom', value: density }, font: fontsFor(body) } as const;
  return renderAsync(svgDocument(width, height, body), options);
}

/** The picture as a PNG file. */
export const render = async (picture: Picture) => (await pixelsOf(picture)).asPng();

/** The drawing reduced to paths in groups: texts and arcs become curves. The size of the document does not change them. */
export const simplifySvg = (body: string) => new Resvg(svgDocument(1, 1, body), { font: fontsFor(body) }).toString();
