import { car, carIn } from '../car/car';
import { tone } from '../colours';
import { sign as letterSign } from '../iconLooks';
import { at, box, picture, sign, spot, stroke, thing } from '../svg';

const quiet = '#C9CED8';
/** A gray car where the user's own has no picture. */
const placeholder = (width: number, height: number) =>
  picture(width, height, () => carIn(width, height, { colour: quiet }));

const number = (text: string, x: number, y: number) => at(x - 9, y - 9, letterSign(text, 'green'), 0.75);
const arrow = (x1: number, y1: number, x2: number, y2: number) => {
  const flat = y1 === y2;
  const ends = flat ? `M${x1} ${y1 - 4}v8M${x2} ${y2 - 4}v8` : `M${x1 - 4} ${y1}h8M${x2 - 4} ${y2}h8`;
  return stroke(`M${x1} ${y1}L${x2} ${y2}${ends}`, tone.gray, 1.4);
};

/** A wheel from the side: tyre, rim, hub. */
const wheel = (x: number, y: number, radius: number) =>
  [
    spot(x, y, radius, '#1F2733'),
    spot(x, y, radius * 0.66, '#D3D8DF'),
    spot(x, y, radius * 0.58, '#5B6675'),
    ...[0, 72, 144, 216, 288].map(
      (turn) =>
        `<path transform="rotate(${turn} ${x} ${y})" d="M${x - radius * 0.1} ${y}l${-radius * 0.05} ${-radius * 0.6}h${radius * 0.3}l${-radius * 0.05} ${radius * 0.6}z" fill="#E5E8EC"/>`,
    ),
    spot(x, y, radius * 0.13, '#D3D8DF'),
  ].join('');

/** Cars, their measures and their parts. */
export const carImages = {
  // The numbers are those of the rows below each picture: height, wheelbase, length, width; then the tyre's width and flank.
  image_car_size: picture(300, 134, () =>
    [
      at(112, 84, car({ length: 156, colour: quiet })),
      at(246, 84, car({ length: 156, colour: quiet, angle: 0 })),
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
      box(50, 14, 44, 92, '#1F2733', 12),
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
  'inspection-default': picture(295, 132, () => {
    const parts = ['mdi:oil', 'tyre-fill', 'battery-automotive-fill', 'wiper-fill'];
    return [
      at(147, 92, car({ length: 150, colour: tone.green, angle: -48 })),
      ...parts.map((name, index) => {
        const [x, y] = [
          [26, 34],
          [50, 92],
          [269, 34],
          [245, 92],
        ][index] as [number, number];
        return spot(x, y, 20, '#F0F3F6') + sign(name, x - 11, y - 11, 22, tone.dark);
      }),
    ].join('');
  }),
  'connected-main-bg': picture(375, 375, () =>
    [
      box(0, 0, 375, 375, '#EBF5FF'),
      ...[150, 108, 66].map((radius, index) => spot(188, 240, radius, '#0084FF', `opacity="${0.05 + index * 0.03}"`)),
      at(188, 326, car({ length: 250, colour: '#0084FF', angle: -48 })),
      thing('satellite-antenna', 28, 176, 44),
      sign('wifi-line', 306, 178, 40, '#5AAEFC'),
    ].join(''),
  ),
  'connected-sponsored-service': picture(335, 140, () =>
    [
      box(0, 0, 335, 140, '#EBF5FF', 16),
      at(200, 112, car({ length: 200, colour: '#0084FF' })),
      sign('wifi-fill', 40, 34, 60, '#5AAEFC'),
    ].join(''),
  ),
  'home-main': picture(335, 200, () =>
    [box(0, 0, 335, 200, '#E6FAF1', 16), at(168, 152, car({ length: 260, colour: tone.green, angle: -48 }))].join(''),
  ),
  'product-fire-extinguisher': picture(
    120,
    120,
    () => box(0, 0, 120, 120, '#FEECEF', 16) + thing('fire-extinguisher', 26, 26, 68),
  ),
};
