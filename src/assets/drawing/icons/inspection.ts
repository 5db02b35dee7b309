import { car, carInBox } from '../car/car';
import { type Tone, tone } from '../colours';
import { singleColour } from '../iconLooks';
import { translate } from '../svg';

/** Parts of the car by length and width, in metres; the nose and the car's left are positive. */
const zones = {
  front: [1, 3, -2, 2],
  back: [-3, -1, -2, 2],
  left: [-1, 1, 0, 2],
  right: [-1, 1, -2, 0],
  'left-front': [0.6, 3, 0, 2],
  'right-front': [0.6, 3, -2, 0],
  'left-back': [-3, -0.6, 0, 2],
  'right-back': [-3, -0.6, -2, 0],
} as const;

/** The car from above with the part to photograph in green. */
const carFromAbove = (zone: keyof typeof zones) => {
  const [minX, maxX, minY, maxY] = zones[zone];
  const covers = (x: number, y: number) => x > minX && x < maxX && y > minY && y < maxY;
  const mark = { colour: tone.green, covers };
  return translate(12, 12, car({ length: 210, colour: '#F1F3F6', angle: 180, rise: 89, mark, shadow: false }), 0.1);
};

const carFromFront = (colour: string) => translate(0, 0, carInBox(240, 240, { colour }), 0.1);
/** A car with a glyph above its bonnet. */
const withSign = (shape: string, name: string, colour: Tone) =>
  translate(0, 3.5, shape) + translate(15.4, 1.6, singleColour(name, colour), 8 / 24);

/** The glow behind the switch of a selected part: a quarter of a disc, brightest at the switch. */
const glow = (colour: string) =>
  `<radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="24"><stop offset="0" stop-color="${colour}" stop-opacity=".75"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient><path d="M0 0h24a24 24 0 0 1-24 24z" fill="url(#glow)"/>`;

export const inspectionIcons = {
  'icon-front-24': carFromAbove('front'),
  'icon-back-24': carFromAbove('back'),
  'icon-left-24': carFromAbove('left'),
  'icon-right-24': carFromAbove('right'),
  'icon-left-front-24': carFromAbove('left-front'),
  'icon-right-front-24': carFromAbove('right-front'),
  'icon-left-back-24': carFromAbove('left-back'),
  'icon-right-back-24': carFromAbove('right-back'),
  'icon-radial-gradient-24': glow(tone.green),
  'icon-radial-gradient-sub-24': glow('#92C4FC'),
  'icon-car-plus-48': singleColour('add-circle-line', 'gray'),
  'icon-car-close-80': withSign(carFromFront('#C9CED8'), 'close-circle-fill', 'gray'),
  'icon-car-empty-80': carFromFront('#C9CED8'),
  'icon-default-car-80': carFromFront('#C9CED8'),
  'icon-car-no-need-repair-80': withSign(carFromFront(tone.green), 'sparkles-2-fill', 'yellow'),
};
