import { car, outlineInBox } from '../car/car';
import { tone } from '../colours';
import { person } from '../people';
import { street, tree, viewfinder } from '../scenery';
import { circle, emblemAt, glyphAt, picture, rect, stroke, textLine, translate, verticalGradient } from '../svg';

/** The guide over the camera's picture: the car as it should stand, seen from an angle off its nose. */
const mask = (angle: number) => picture(450, 200, () => outlineInBox(450, 200, { angle }), 2);

/** A photo with a car on a street; a caption covers its lower quarter. */
const photo = (draw: () => string) => picture(160, 120, () => `<svg width="160" height="120">${draw()}</svg>`);
const parked = (length: number, y = 84) => translate(80, y, car({ length, colour: '#0084FF', angle: -48 }));

export const inspectionImages = {
  'masking-front': mask(0),
  'masking-back': mask(180),
  'masking-left': mask(90),
  'masking-right': mask(-90),
  'masking-left-front': mask(42),
  'masking-right-front': mask(-42),
  'masking-left-back': mask(138),
  'masking-right-back': mask(-138),
  'masking-close-up': picture(
    450,
    200,
    () => viewfinder(75, 8, 300, 184, tone.white, 40) + stroke('M213 100h24M225 88v24', tone.white, 2.5),
    2,
  ),
  'picture-guide-car': photo(() => street(160, 120, 66) + parked(116)),
  'picture-guide-none-car': photo(() =>
    [
      rect(0, 0, 160, 120, '#F6E9D8'),
      rect(96, 10, 46, 40, tone.white, 3) + rect(99, 13, 40, 34, '#BFE0FF', 2) + rect(117.5, 13, 3, 34, tone.white),
      rect(0, 84, 160, 36, '#D9B48C'),
      translate(2, -4, person({ hair: 'tied', clothes: 'jumper', colour: '#F2707A' }), 1.02),
      emblemAt('potted-plant', 122, 50, 36),
      emblemAt('hot-beverage', 92, 62, 30),
    ].join(''),
  ),
  'picture-guide-light': photo(() => street(160, 120, 66) + tree(18, 68, 34) + parked(112)),
  'picture-guide-dark': photo(
    () =>
      street(160, 120, 66, 'blue', true) +
      translate(80, 84, car({ length: 112, colour: '#16263B', angle: -48 })) +
      rect(0, 0, 160, 120, '#05080D', 0, 'opacity=".45"'),
  ),
  'picture-guide-correct': photo(() => street(160, 120, 66) + parked(104) + viewfinder(16, 14, 128, 76, tone.white)),
  'picture-guide-close-up': photo(
    () =>
      rect(0, 0, 160, 120, '#D5DAE2') +
      translate(-60, 150, car({ length: 460, colour: '#0084FF', angle: -60 })) +
      viewfinder(16, 14, 128, 76, tone.white),
  ),
  'vehicle-inspect-car': picture(100, 200, () =>
    translate(50, 100, car({ length: 190, colour: '#F7F8FA', angle: 180, rise: 89, shadow: false })),
  ),
  'vehicle-inspect-guide-1': picture(
    279,
    130,
    () =>
      `${street(279, 130, 78, 'green')}${tree(36, 80, 50)}${tree(252, 80, 44)}${translate(140, 104, car({ length: 140, colour: tone.green }))}${emblemAt('construction', 222, 84, 30)}`,
  ),
  'vehicle-inspect-guide-2': picture(279, 130, () =>
    [
      rect(0, 0, 279, 130, '#EBF5FF'),
      translate(100, 100, car({ length: 178, colour: '#0084FF', angle: -60 })),
      viewfinder(128, 50, 56, 46, tone.red, 12),
      translate(
        214,
        22,
        rect(0, 0, 46, 86, '#1F2937', 9) +
          rect(3, 3, 40, 80, tone.white, 7) +
          glyphAt('camera-2-fill', 10, 30, 26, '#0084FF'),
      ),
    ].join(''),
  ),
  'vehicle-inspect-guide-3': picture(279, 130, () =>
    [
      rect(0, 0, 279, 130, '#F0EDFF'),
      translate(
        84,
        14,
        rect(0, 0, 112, 130, tone.white, 10) + textLine('견적 리포트', 14, 24, { size: 12, weight: 700 }),
      ),
      translate(140, 78, car({ length: 82, colour: '#7156DB' })),
      ...[92, 104].map((y, index) => rect(98, y, index ? 50 : 84, 5, tone.mist, 2.5)),
      circle(206, 32, 20, tone.green) + glyphAt('check-fill', 194, 20, 24, tone.white),
    ].join(''),
  ),
  'vehicle-inspect-main': picture(
    375,
    1137,
    () =>
      [
        verticalGradient('night', 375, 1137, '#0B1522', '#1C2D40'),
        ...[170, 125, 80].map((radius) => circle(188, 250, radius, '#33C5CA', 'opacity=".06"')),
        translate(188, 306, car({ length: 300, colour: '#E9EDF2', angle: -48 })),
        viewfinder(36, 176, 303, 176, '#33C5CA', 28),
        stroke('M40 262h294', '#33C5CA', 2.5),
        rect(40, 262, 294, 34, '#33C5CA', 0, 'opacity=".14"'),
        ...[
          [96, 232],
          [252, 286],
        ].map(
          ([x, y]) =>
            circle(x as number, y as number, 5, tone.red) +
            circle(x as number, y as number, 12, tone.red, 'opacity=".3"'),
        ),
      ].join(''),
    2,
  ),
};
