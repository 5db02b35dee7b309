import { car, carInBox } from '../car/car';
import { tone } from '../colours';
import { wheel } from '../emblems';
import { sign as letterSign } from '../iconLooks';
import { circle, glyphAt, picture, rect, stroke, translate } from '../svg';

const quiet = '#C9CED8';
/** A gray car in place of a missing picture. */
const placeholder = (width: number, height: number) =>
  picture(width, height, () => carInBox(width, height, { colour: quiet }));

const number = (text: string, x: number, y: number) => translate(x - 9, y - 9, letterSign(text, 'green'), 0.75);
const arrow = (x1: number, y1: number, x2: number, y2: number) => {
  const flat = y1 === y2;
  const ends = flat ? `M${x1} ${y1 - 4}v8M${x2} ${y2 - 4}v8` : `M${x1 - 4} ${y1}h8M${x2 - 4} ${y2}h8`;
  return stroke(`M${x1} ${y1}L${x2} ${y2}${ends}`, tone.gray, 1.4);
};

/** Cars, with their measures and parts. */
export const carImages = {
  // The numbers are those of the rows below each picture: height, wheelbase, length, width; then the tyre's width and flank.
  image_car_size: picture(300, 134, () =>
    [
      translate(112, 84, car({ length: 156, colour: quiet })),
      translate(246, 84, car({ length: 156, colour: quiet, angle: 0 })),
      arrow(18, 35, 18, 84),
      number('1', 18, 60),
      arrow(64, 98, 160, 98),
      number('2', 112, 98),
      arrow(34, 120, 190, 120),
      number('3', 112, 120),
      arrow(214, 98, 278, 98),
      number('4', 246, 98),
    ].join(''),
  ),
  image_car__tyre: picture(300, 134, () =>
    [
      rect(50, 14, 44, 92, '#1F2733', 12),
      ...[58, 69, 80].map((x) => stroke(`M${x + 3} 18v84`, '#4B5563', 2)),
      arrow(50, 120, 94, 120),
      number('1', 72, 120),
      wheel(200, 60, 48),
      stroke('M200 12h62M200 28h62', tone.gray, 1.2, 'stroke-dasharray="3 3"'),
      arrow(262, 12, 262, 28),
      number('2', 278, 20),
    ].join(''),
  ),
  'car-default': placeholder(120, 72),
  'temp-car': placeholder(120, 72),
  'car-main-placeholder': placeholder(116, 86),
  'car-regist-placeholder': placeholder(300, 180),
  'new-car-default-car': placeholder(300, 180),
  'inspection-default': picture(295, 132, () =>
    [
      translate(60, 14, carInBox(175, 108, { colour: tone.green })),
      ...[
        ['mdi:oil', 30, 32],
        ['tyre-fill', 32, 92],
        ['battery-automotive-fill', 265, 32],
        ['wiper-fill', 263, 92],
      ].map(([name, x, y]) => {
        const [left, top] = [Number(x), Number(y)];
        return circle(left, top, 21, '#F0F3F6') + glyphAt(String(name), left - 12, top - 12, 24, tone.dark);
      }),
    ].join(''),
  ),
  // A card lies over its middle.
  'connected-main-bg': picture(375, 375, () =>
    [
      rect(0, 0, 375, 375, '#EBF5FF'),
      ...[170, 124, 78].map((radius, index) => circle(188, 240, radius, '#0084FF', `opacity="${0.05 + index * 0.03}"`)),
      glyphAt('cloud-fill', 36, 6, 46, tone.white),
      glyphAt('wifi-line', 298, 10, 38, '#5AAEFC'),
      translate(62, 250, carInBox(250, 120, { colour: '#0084FF' })),
    ].join(''),
  ),
};
