import { car, carIn } from '../car/car';
import { type Tone, tone } from '../colours';
import { plain } from '../iconLooks';
import { at } from '../svg';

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
const above = (zone: keyof typeof zones) => {
  const [from, to, right, left] = zones[zone];
  const covers = (x: number, y: number) => x > from && x < to && y > right && y < left;
  const mark = { colour: tone.green, covers };
  return at(12, 12, car({ length: 210, colour: '#F1F3F6', angle: 180, rise: 89, mark, shadow: false }), 0.1);
};

const still = (colour: string) => at(0, 0, carIn(240, 240, { colour }), 0.1);
/** The same with a sign above its bonnet. */
const signed = (shape: string, name: string, colour: Tone) =>
  at(0, 3.5, shape) + at(15.4, 1.6, plain(name, colour), 8 / 24);

/** The glow behind the switch of a chosen part: a quarter of a disc, brightest at the switch. */
const glow = (colour: string) =>
  `<radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="24"><stop offset="0" stop-color="${colour}" stop-opacity=".75"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient><path d="M0 0h24a24 24 0 0 1-24 24z" fill="url(#glow)"/>`;

export const inspectionIcons = {
  'icon-front-24': above('front'),
  'icon-back-24': above('back'),
  'icon-left-24': above('left'),
  'icon-right-24': above('right'),
  'icon-left-front-24': above('left-front'),
  'icon-right-front-24': above('right-front'),
  'icon-left-back-24': above('left-back'),
  'icon-right-back-24': above('right-back'),
  'icon-radial-gradient-24': glow(tone.green),
  'icon-radial-gradient-sub-24': glow('#92C4FC'),
  'icon-car-plus-48': plain('add-circle-line', 'gray'),
  'icon-car-close-80': signed(still('#C9CED8'), 'close-circle-fill', 'gray'),
  'icon-car-empty-80': still('#C9CED8'),
  'icon-default-car-80': still('#C9CED8'),
  'icon-car-no-need-repair-80': signed(still(tone.green), 'sparkles-2-fill', 'yellow'),
};
