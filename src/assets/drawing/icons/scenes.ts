import { type Hue, hues, tone } from '../colours';
import { circle, glyphAt, rect, stroke, textLine, translate } from '../svg';

/** An object on a pale disc. It is drawn on a grid of 80 and scaled to 24, the grid of all icons. */
const scene = (hue: Hue, ...shapes: string[]) =>
  translate(0, 0, circle(40, 40, 40, hues[hue][0]) + shapes.join(''), 24 / 80);

const lines = (x: number, y: number, widths: readonly number[], gap = 7, colour: string = tone.mist) =>
  widths.map((width, index) => rect(x, y + index * gap, width, 3, colour, 1.5)).join('');

const checkMark = (x: number, y: number) =>
  circle(x, y, 8.5, tone.green) + glyphAt('check-fill', x - 5.5, y - 5.5, 11, tone.white);

/** A round instrument with the odometer under its needle. */
const odometer = () => {
  const mark = (degrees: number) =>
    `<path d="M40 18.500v4.500" transform="rotate(${degrees} 40 42)" stroke="${degrees > 60 ? tone.red : tone.pale}" stroke-width="2" stroke-linecap="round"/>`;
  return [
    circle(40, 42, 29, '#1F2937'),
    circle(40, 42, 26, '#2B3A4E'),
    ...[-90, -60, -30, 0, 30, 60, 90].map(mark),
    `<path d="M38.300 43L51.500 28.500 41.700 45z" fill="${tone.green}"/>`,
    circle(40, 42.5, 3.4, tone.white),
    rect(23.5, 51, 33, 11, '#0F1722', 3),
    textLine('12,480', 40, 59.6, { size: 8.6, weight: 700, colour: tone.white, align: 'middle' }),
  ];
};

export const sceneIcons = {
  'icon-mail-80': scene(
    'green',
    '<path d="M16 36L40 19.500 64 36v24H16z" fill="#008F53"/>',
    rect(22, 22, 36, 34, tone.white, 3),
    textLine('@', 40, 37.5, { size: 14, weight: 700, colour: tone.green, align: 'middle' }),
    lines(28, 42, [24, 16], 6),
    '<path d="M16 36l20.500 14.500L16 64zM64 36L43.500 50.500 64 64z" fill="#12CC7F"/>',
    `<path d="M16 62.500l21.600-15.300a4 4 0 0 1 4.800 0L64 62.500a2.500 2.500 0 0 1-2.500 2h-43a2.500 2.500 0 0 1-2.500-2z" fill="${tone.green}"/>`,
  ),
  // In spite of its key it stands for the driving log.
  'icon-rent-48': scene('green', ...odometer()),
  'icon-visit-repair-renewal-80': scene(
    'blue',
    rect(20, 17, 36, 46, '#1479E6', 5),
    rect(23.5, 22, 29, 37.5, tone.white, 2.5),
    rect(30.5, 13, 15, 8, '#0B4F9E', 3),
    ...[30, 39, 48].map(
      (y) => glyphAt('check-circle-fill', 26, y - 3.5, 7.5, tone.green) + rect(36, y - 1, 12, 3, tone.mist, 1.5),
    ),
    circle(57, 55, 14, hues.blue[0]),
    circle(57, 55, 12, tone.yellow),
    glyphAt('tool-fill', 48.5, 46.5, 17, tone.white),
  ),
  // In spite of its key it stands for automatic entry: a phone with a payment notice.
  'icon-service-inspection-80': scene(
    'green',
    rect(25, 13, 30, 54, '#1F2937', 6),
    rect(27.5, 15.5, 25, 49, tone.white, 4),
    rect(35, 17.5, 10, 2.4, '#1F2937', 1.2),
    lines(31, 46, [18, 12], 6),
    rect(14, 24, 52, 17, 'rgba(11,18,32,.10)', 6),
    rect(14, 22.5, 52, 17, tone.white, 6, 'stroke="#DDF3E8"'),
    circle(22.5, 31, 5.6, tone.green),
    textLine('₩', 22.5, 34.2, { size: 9, weight: 800, colour: tone.white, align: 'middle' }),
    lines(31.5, 27, [26, 17], 5.5, tone.pale),
    checkMark(55, 60),
  ),
  'icon-payment-80': scene(
    'blue',
    `<g transform="rotate(-9 40 40)">${rect(15, 24, 46, 30, '#A9D0FA', 5)}</g>`,
    rect(17, 27, 46, 30, '#1479E6', 5),
    rect(17, 33, 46, 5.5, '#0B4F9E'),
    rect(22, 46, 15, 3.2, tone.white, 1.6, 'opacity=".85"'),
    stroke('M23.2 52h8', '#7DB7F5', 2.4),
    circle(60, 56, 10.5, hues.blue[0]),
    circle(60, 56, 8.5, tone.green),
    glyphAt('add-line', 53.5, 49.5, 13, tone.white),
  ),
};
