import { carSketch } from '../car/sketch';
import { tone } from '../colours';
import { animation, type Layer, layer, type Stops } from '../lottie';
import { circle, rect, stroke, textLine } from '../svg';
import { arc, fullTurns } from './signs';

/** A car that drives on the spot: its wheels turn, its body sways. */
function driving(x: number, y: number, length: number, seconds: number): Layer[] {
  const car = carSketch(length, tone.green);
  const sway: Stops = [0, 1, 2, 3, 4].map((beat) => [(beat * seconds) / 4, beat % 2 ? y - length / 90 : y]);
  return [
    layer(car.body, { x, y: sway }),
    ...car.axles.map((axle) => layer(car.wheel, { x: x + axle, y: y + car.hub, turn: fullTurns(seconds, 2) })),
  ];
}

/**
 * A car that fades in, rolls a little to the right and stops. If it started further left, the picture's edge would cut it
 * off.
 */
function arriving(x: number, y: number, length: number): Layer[] {
  const car = carSketch(length, tone.green);
  const drivingTo = (to: number): Stops => [
    [0.3, to - 50],
    [1.3, to],
  ];
  const rotation: Stops = [
    [0.3, -120],
    [1.3, 0],
  ];
  const show: Stops = [
    [0.3, 0],
    [0.7, 1],
  ];
  return [
    layer(car.body, { x: drivingTo(x), y, show }),
    ...car.axles.map((axle) => layer(car.wheel, { x: drivingTo(x + axle), y: y + car.hub, turn: rotation, show })),
  ];
}

function standing(x: number, y: number, length: number, colour: string): Layer[] {
  const car = carSketch(length, colour);
  return [layer(car.body, { x, y }), ...car.axles.map((axle) => layer(car.wheel, { x: x + axle, y: y + car.hub }))];
}

const plate = [
  rect(-96, -26, 192, 52, tone.ink, 9),
  rect(-92, -22, 184, 44, tone.white, 6),
  textLine('123가 4567', 0, 11, { size: 30, weight: 700, align: 'middle' }),
].join('');

const wind = (index: number) =>
  layer(stroke('M0 0h26', tone.pale, 5), {
    x: [
      [0, 30],
      [1, 2],
    ],
    y: 50 + index * 26,
    show: [
      [0, 0],
      [0.2 + index * 0.1, 1],
      [1, 0],
    ],
  });

const damage = (x: number, y: number, from: number) =>
  layer(circle(0, 0, 34, tone.red, 'fill-opacity=".25"') + circle(0, 0, 14, tone.red), {
    x,
    y,
    size: [
      [from, 0],
      [from + 0.3, 1.15],
      [from + 0.5, 1],
      [2.7, 1],
      [3, 0],
    ],
  });

export const carAnimations = {
  'market-load-spinner': animation('market-load-spinner', 500, 500, 1.6, [
    layer(circle(0, 0, 226, tone.white) + circle(0, 0, 206, 'none', `stroke="${tone.mist}" stroke-width="18"`), {
      x: 250,
      y: 250,
    }),
    layer(stroke(arc(206, 0.28), tone.green, 18), { x: 250, y: 250, turn: fullTurns(1.6) }),
    ...driving(250, 306, 270, 1.6),
    layer(stroke('M-120 0h240', tone.pale, 8), { x: 250, y: 312 }),
  ]),
  'update-car': animation('update-car', 273, 128, 1, [0, 1, 2].map(wind).concat(driving(158, 122, 220, 1))),
  // Spelled like this in keys.json, whose keys are fixed.
  'apper-car': animation('apper-car', 375, 426, 2.4, [
    layer(circle(0, 0, 150, '#E6FAF1'), {
      x: 188,
      y: 230,
      size: [
        [0, 0],
        [0.5, 1.06],
        [0.7, 1],
      ],
    }),
    layer(stroke('M-150 0h300', tone.pale, 4), {
      x: 188,
      y: 330,
      size: [
        [0.2, 0],
        [0.7, 1],
      ],
    }),
    ...arriving(188, 328, 270),
    layer(plate, {
      x: 188,
      y: [
        [1.3, 150],
        [1.7, 126],
        [1.9, 130],
      ],
      size: [
        [1.3, 0],
        [1.7, 1.08],
        [1.9, 1],
      ],
    }),
  ]),
  'vehicle-inspect-analyze': animation('vehicle-inspect-analyze', 1125, 591, 3, [
    layer(circle(0, 0, 262, '#E6FAF1'), {
      x: 562,
      y: 295,
      size: [
        [0, 0.96],
        [1.5, 1.04],
        [3, 0.96],
      ],
    }),
    ...standing(562, 420, 760, '#C3CAD6'),
    damage(370, 320, 0.7),
    damage(730, 340, 1.2),
    layer(rect(-60, -230, 120, 460, tone.green, 0, 'fill-opacity=".12"') + stroke('M0-230v460', tone.green, 8), {
      x: [
        [0, 150],
        [1.5, 975],
        [3, 150],
      ],
      y: 295,
    }),
  ]),
};
