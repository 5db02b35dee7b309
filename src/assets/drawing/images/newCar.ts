import { carInBox } from '../car/car';
import { type Hue, hues, tone } from '../colours';
import { type Person, portrait } from '../people';
import { circle, emblemAt, glyphAt, picture, rect, translate } from '../svg';

/** A picture's subject on a white disc. */
const about = (name: string, x: number, y: number, radius: number) =>
  circle(x, y, radius, tone.white) + emblemAt(name, x - radius * 0.62, y - radius * 0.62, radius * 1.24);

/** A pale card with a car and its subject. */
const scene = (width: number, height: number, hue: Hue, colour: string, name: string, angle = -42) =>
  picture(width, height, () =>
    [
      rect(0, 0, width, height, hues[hue][0], 16),
      translate(width * 0.05, height * 0.2, carInBox(width * 0.72, height * 0.78, { colour, angle })),
      about(name, width - height * 0.3, height * 0.3, height * 0.19),
    ].join(''),
  );

/** The picture in the lower half of a card whose upper half has texts. */
const lowerHalf = (colour: string, body: 'sedan' | 'suv', name: string) =>
  picture(164, 164, () => translate(20, 92, carInBox(134, 66, { colour, body })) + about(name, 140, 66, 16));

const dealers = [
  [{ hair: 'parted', clothes: 'suit', colour: '#334155' }, '#CFE6FF'],
  [{ hair: 'bob', clothes: 'blouse', colour: '#1479E6' }, '#D7F5E6'],
  [{ hair: 'short', clothes: 'suit', colour: '#1F2937', glasses: true }, '#FFE9BF'],
] as const satisfies [Person, string][];

export const newCarImages = {
  buy: lowerHalf(tone.green, 'sedan', 'coin'),
  rent: lowerHalf('#0084FF', 'suv', 'calendar'),
  // Dealers, on black.
  'matching-1': picture(134, 52, () =>
    [
      ...dealers.map(([who, ground], index) =>
        translate(index * 39, 0, circle(26, 26, 26, '#000000') + portrait(who, index + 2, 2, 48, ground)),
      ),
      circle(121, 41, 10.5, '#000000') +
        circle(121, 41, 6, tone.white) +
        glyphAt('check-circle-fill', 111.5, 31.5, 19, tone.green),
    ].join(''),
  ),
  'matching-2': picture(50, 50, () => circle(25, 25, 25, hues.green[0]) + emblemAt('clipboard', 10, 10, 30)),
  'new-car-survey': scene(335, 140, 'rose', '#E5486A', 'memo'),
};
