import { car } from '@/assets/drawing/car/car';
import { WIDTH } from '@/assets/drawing/poster';
import { ridge } from '@/assets/drawing/scenery';
import { showroomPages } from '@/assets/drawing/server/showroomPages';
import {
  circle,
  emblemAt,
  type Picture,
  picture,
  rect,
  stroke,
  translate,
  verticalGradient,
} from '@/assets/drawing/svg';
import type { PictureAddress } from './pictureAddress';

const paints = { white: '#ECEBE6', black: '#2B3036' };
const offRoader = (x: number, y: number, length: number, colour: string, angle = -42) =>
  translate(x, y, car({ length, colour, body: 'offRoader', angle }));

/** The car on a turntable: 18 frames make a full turn. */
const turntable = (colour: string, frame: number) =>
  picture(WIDTH, 400, () =>
    [
      verticalGradient('hall', WIDTH, 400, '#FFFFFF', '#E6E8EC'),
      `<ellipse cx="${WIDTH / 2}" cy="268" rx="176" ry="34" fill="#D5D9E0"/>`,
      offRoader(WIDTH / 2, 276, 290, colour, -42 + (frame - 1) * 20),
    ].join(''),
  );

/** The dashed lines over the car, one for each picture of its angles and depths. */
const angleLines = [
  'M118 187h70M118 208h70M153 191v13',
  'M236 208l84-54M236 208h86',
  'M104 208l49-22 49 22',
  'M70 208L4 170M70 208H6',
  'M8 163c20-10 33 10 53 0s33 10 53 0 33 10 53 0 33 10 53 0 33 10 53 0 33 10 53 0',
];

const outdoorScene = (shape: string) =>
  picture(335, 240, () =>
    [
      verticalGradient('dusk', 335, 240, '#33453F', '#9BA68A'),
      ridge(335, 150, '#5B6B5C'),
      rect(0, 190, 335, 50, '#A59A7A'),
      shape,
    ].join(''),
  );

const interiorScene = (object: string) =>
  picture(335, 240, () =>
    [
      verticalGradient('room', 335, 240, '#E9E2D4', '#F7F3EA'),
      circle(168, 120, 84, '#FFFFFF', 'opacity=".7"'),
      emblemAt(object, 108, 60, 120),
    ].join(''),
  );

/** The object in each slide about the exterior and the interior, in their order. */
const objects = {
  exterior: ['sun', 'gear', 'wheel', 'locked', 'wheel', 'ladder', 'window', 'toolbox', 'link'],
  interior: ['seat', 'seat', 'locked', 'compass', 'bucket', 'package'],
};

/** The part of the exhibition, and the number or name of one of its pictures. */
const PICTURE_NAME = /grenadier-(car-white|car-black|color|angle|exterior|interior|korea-pack|catalog)(?:-(\w+))?$/;

/** The showroom of the promoted model: the car from all sides, its paints, its details. */
export function exhibition({ name, words: addressWords }: PictureAddress): Picture {
  const [, part = '', number = ''] = PICTURE_NAME.exec(name) ?? [];
  const index = Number(number) - 1;
  const colour = addressWords.includes('black') ? paints.black : paints.white;
  if (part.startsWith('car')) return turntable(colour, index + 1);
  if (part === 'color') return picture(48, 48, () => circle(24, 24, 23, colour, 'stroke="#C3C7D0"'));
  if (part === 'catalog') return showroomPages['grenadier-catalog.jpg'];
  if (part === 'korea-pack') return showroomPages['grenadier-korea-pack-1.png'];
  if (part === 'interior') return interiorScene(objects.interior[index] ?? 'package');
  if (part === 'exterior') {
    return outdoorScene(
      offRoader(168, 204, 250, colour, -30 - index * 32) +
        circle(286, 50, 30, '#FFFFFF', 'opacity=".92"') +
        emblemAt(objects.exterior[index] ?? 'gear', 268, 32, 36),
    );
  }
  // The only other part is "angle".
  return outdoorScene(
    offRoader(168, 204, 250, colour, -90) + stroke(angleLines[index] ?? '', '#F2C230', 3, 'stroke-dasharray="7 6"'),
  );
}
