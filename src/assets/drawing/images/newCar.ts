import { car, carIn } from '../car/car';
import { type Hue, hues, tone } from '../colours';
import { type Person, portrait } from '../people';
import { at, box, picture, sign, spot, thing, words } from '../svg';

/** What a picture is about, on a white disc around a point. */
const about = (name: string, x: number, y: number, radius: number) =>
  spot(x, y, radius, tone.white) + thing(name, x - radius * 0.62, y - radius * 0.62, radius * 1.24);

/** A pale card with a car and what it is about. */
const scene = (width: number, height: number, hue: Hue, colour: string, name: string, angle = -42) =>
  picture(width, height, () =>
    [
      box(0, 0, width, height, hues[hue][0], 16),
      at(width * 0.05, height * 0.2, carIn(width * 0.72, height * 0.78, { colour, angle })),
      about(name, width - height * 0.3, height * 0.3, height * 0.19),
    ].join(''),
  );

/** The lower half of a card that has its texts above. */
const corner = (colour: string, body: 'sedan' | 'suv', name: string) =>
  picture(164, 164, () => at(20, 92, carIn(134, 66, { colour, body })) + about(name, 140, 66, 16));

const paper = (x: number, y: number, lines: number) =>
  [
    box(x, y, 64, 80, tone.white, 8, 'stroke="#DCDFE4"'),
    ...Array.from({ length: lines }, (_, index) =>
      box(x + 12, y + 16 + index * 13, index % 2 ? 28 : 40, 5, tone.mist, 2.5),
    ),
  ].join('');

const dealers = [
  [{ hair: 'parted', clothes: 'suit', colour: '#334155' }, '#CFE6FF'],
  [{ hair: 'bob', clothes: 'blouse', colour: '#1479E6' }, '#D7F5E6'],
  [{ hair: 'short', clothes: 'suit', colour: '#1F2937', glasses: true }, '#FFE9BF'],
] as const satisfies [Person, string][];

export const newCarImages = {
  buy: corner(tone.green, 'sedan', 'coin'),
  rent: corner('#0084FF', 'suv', 'calendar'),
  // Dealers, on black.
  'matching-1': picture(134, 52, () =>
    [
      ...dealers.map(([who, ground], index) =>
        at(index * 39, 0, spot(26, 26, 26, '#000000') + portrait(who, index + 2, 2, 48, ground)),
      ),
      spot(121, 41, 10.5, '#000000') +
        spot(121, 41, 6, tone.white) +
        sign('check-circle-fill', 111.5, 31.5, 19, tone.green),
    ].join(''),
  ),
  'matching-2': picture(50, 50, () => spot(25, 25, 25, hues.green[0]) + thing('clipboard', 10, 10, 30)),
  'certi-dealer': picture(
    60,
    60,
    () => spot(30, 30, 20, tone.white) + sign('mdi:check-decagram', 3, 3, 54, tone.green),
  ),
  'default-dealer-profile': picture(80, 80, () => portrait(dealers[0][0], 0, 0, 80, tone.mist)),
  'finance-local': scene(335, 160, 'amber', '#E8A317', 'money-bag'),
  'new-car-buying-consulting': scene(160, 120, 'green', tone.green, 'coin'),
  'new-car-renting-consulting': scene(160, 120, 'blue', '#0084FF', 'calendar'),
  'new-car-home-banner': picture(335, 68, () =>
    [
      box(0, 0, 335, 68, hues.green[0], 12),
      words('신차 견적, 한 번에 비교하세요', 18, 30, { size: 15, weight: 700 }),
      words('검증된 딜러가 보내는 무료 견적', 18, 50, { size: 12, colour: tone.slate }),
      at(278, 54, car({ length: 92, colour: tone.green, angle: -48 })),
    ].join(''),
  ),
  'new-car-mail-blue': picture(80, 80, () => spot(40, 40, 40, hues.blue[0]) + sign('mail-fill', 20, 20, 40, '#0084FF')),
  'new-car-quotes-green': picture(
    80,
    80,
    () => spot(40, 40, 40, hues.green[0]) + sign('bill-fill', 20, 20, 40, tone.green),
  ),
  'new-car-manage-graphic': scene(335, 180, 'teal', '#0E98A6', 'clipboard'),
  'new-car-matching': scene(335, 180, 'violet', '#7156DB', 'handshake'),
  'new-car-survey': scene(335, 140, 'rose', '#E5486A', 'memo'),
  'quick-delivery': scene(335, 160, 'amber', tone.orange, 'high-voltage', -90),
  'quotes-illustration': picture(200, 140, () =>
    [
      box(0, 0, 200, 140, hues.blue[0], 16),
      at(
        100,
        70,
        `<g transform="rotate(-9)">${paper(-72, -42, 4)}</g><g transform="rotate(8)">${paper(6, -42, 4)}</g>${paper(-32, -48, 5)}`,
      ),
      spot(140, 106, 18, tone.green) + sign('check-fill', 130, 96, 20, tone.white),
    ].join(''),
  ),
};
