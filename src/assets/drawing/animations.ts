import { carSketch } from './carSketch';
import { tone } from './colours';
import { animation, moving } from './lottie';
import { box, sign, spot, stroke, words } from './svg';

const full = (seconds: number, rounds = 1) => ({
  even: [
    [0, 0],
    [seconds, 360 * rounds],
  ] as const,
});
const arc = (radius: number, part: number) => {
  const end = part * 2 * Math.PI;
  return `M0 ${-radius}A${radius} ${radius} 0 ${part > 0.5 ? 1 : 0} 1 ${(radius * Math.sin(end)).toFixed(2)} ${(-radius * Math.cos(end)).toFixed(2)}`;
};

/** A car that drives on the spot: its wheels turn, its body sways. */
function driving(x: number, y: number, length: number, seconds: number, colour = tone.green) {
  const car = carSketch(length, colour);
  const sway = length / 90;
  const beat = [0, 0.25, 0.5, 0.75, 1].map((part, index) => [part * seconds, y - (index % 2 ? sway : 0)] as const);
  return [
    moving(car.body, { x, y: beat }),
    ...car.axles.map((axle) => moving(car.wheel, { x: x + axle, y: y + car.hub, turn: full(seconds, 2) })),
  ];
}

/** Dashes of a road that run backwards by one gap and begin again. */
const road = (y: number, width: number, gap: number, seconds: number, colour: string, thick: number) =>
  moving(
    Array.from({ length: Math.ceil(width / gap) + 1 }, (_, index) =>
      stroke(`M${index * gap} 0h${gap * 0.5}`, colour, thick),
    ).join(''),
    {
      x: {
        even: [
          [0, 0],
          [seconds, -gap],
        ],
      },
      y,
    },
  );

const bell = (size: number) =>
  `<g transform="translate(${-size / 2} ${-size * 0.1})">${sign('notification-line', 0, 0, size, tone.ink)}</g>`;

export const animations = {
  // White on a dark veil: it reads on a green button, on the toast's gray and on a white page.
  spinner: animation('spinner', 48, 48, 0.8, [
    moving(spot(0, 0, 18, 'none', 'stroke="#111111" stroke-opacity=".16" stroke-width="5"'), { x: 24, y: 24 }),
    moving(stroke(arc(18, 0.3), tone.white, 5), { x: 24, y: 24, turn: full(0.8) }),
  ]),
  'market-load-spinner': animation('market-load-spinner', 500, 500, 1.6, [
    moving(spot(0, 0, 226, tone.white) + spot(0, 0, 206, 'none', `stroke="${tone.mist}" stroke-width="18"`), {
      x: 250,
      y: 250,
    }),
    moving(stroke(arc(206, 0.28), tone.green, 18), { x: 250, y: 250, turn: full(1.6) }),
    ...driving(250, 306, 270, 1.6),
    moving(stroke('M-120 0h240', tone.pale, 8), { x: 250, y: 312 }),
  ]),
  'update-car': animation('update-car', 273, 128, 1, [
    ...[0, 1, 2].map((index) =>
      moving(stroke('M0 0h26', tone.pale, 5), {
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
      }),
    ),
    ...driving(158, 122, 220, 1),
  ]),
  'apper-car': animation('apper-car', 375, 426, 2.4, [
    moving(spot(0, 0, 150, '#E6FAF1'), {
      x: 188,
      y: 230,
      size: [
        [0, 0],
        [0.5, 1.06],
        [0.7, 1],
      ],
    }),
    moving(stroke('M-150 0h300', tone.pale, 4), {
      x: 188,
      y: 330,
      size: [
        [0.2, 0],
        [0.7, 1],
      ],
    }),
    ...arriving(188, 328, 270),
    moving(plate('123가 4567'), {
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
  'caret-down-white': animation('caret-down-white', 960, 960, 1.2, [
    ...[0, 1].map((index) =>
      moving(stroke('M-220-110L0 110L220-110', tone.white, 90), {
        x: 480,
        y: [
          [0, 330 + index * 230],
          [0.6, 400 + index * 230],
          [1.2, 330 + index * 230],
        ],
        show: [
          [0, index ? 1 : 0.45],
          [0.6, index ? 0.45 : 1],
          [1.2, index ? 1 : 0.45],
        ],
      }),
    ),
  ]),
  'driving-agent-call-loading': animation('driving-agent-call-loading', 200, 200, 2, [
    ...[0, 1].map((index) =>
      moving(spot(0, 0, 90, tone.green), {
        x: 100,
        y: 100,
        size: index
          ? [
              [0, 0.7],
              [1, 1],
              [1.01, 0.4],
              [2, 0.7],
            ]
          : [
              [0, 0.4],
              [2, 1],
            ],
        show: index
          ? [
              [0, 0.14],
              [1, 0],
              [1.01, 0.28],
              [2, 0.14],
            ]
          : [
              [0, 0.28],
              [2, 0],
            ],
      }),
    ),
    moving(
      spot(0, 0, 38, tone.green) +
        `<g transform="translate(-24 -24)">${sign('steering-wheel-fill', 0, 0, 48, tone.white)}</g>`,
      {
        x: 100,
        y: 100,
        turn: [
          [0, 0],
          [0.5, -28],
          [1.5, 28],
          [2, 0],
        ],
      },
    ),
  ]),
  'icon-QuoteNoti-new': animation('icon-QuoteNoti-new', 24, 24, 1.6, [
    moving(bell(24), {
      x: 12,
      y: 2.4,
      turn: [
        [0, 0],
        [0.2, 16],
        [0.45, -14],
        [0.7, 10],
        [0.95, -6],
        [1.2, 0],
      ],
    }),
    moving(spot(0, 0, 4, tone.white) + spot(0, 0, 3, tone.red), {
      x: 18.5,
      y: 5.5,
      size: [
        [0.2, 0],
        [0.6, 1.25],
        [0.9, 1],
      ],
    }),
  ]),
  'icon-ani-up': animation('icon-ani-up', 72, 72, 1.2, [
    moving(spot(0, 0, 34, tone.white, `stroke="${tone.mist}" stroke-width="2"`), { x: 36, y: 36 }),
    moving(stroke('M0 13V-13M-11-2L0-13L11-2', tone.ink, 4.5), {
      x: 36,
      y: [
        [0, 38],
        [0.6, 32],
        [1.2, 38],
      ],
    }),
  ]),
  skeleton: animation('skeleton', 240, 242, 1.4, [
    moving(
      [
        box(0, 0, 240, 134, tone.mist, 8),
        box(0, 150, 210, 16, tone.mist, 4),
        box(0, 176, 150, 16, tone.mist, 4),
        box(0, 208, 90, 12, tone.mist, 4),
      ].join(''),
      {
        show: [
          [0, 1],
          [0.7, 0.45],
          [1.4, 1],
        ],
      },
    ),
  ]),
  'vehicle-inspect-analyze': animation('vehicle-inspect-analyze', 1125, 591, 3, [
    moving(spot(0, 0, 250, '#E6FAF1'), {
      x: 562,
      y: 290,
      size: [
        [0, 0.96],
        [1.5, 1.04],
        [3, 0.96],
      ],
    }),
    moving(carSketch(640, '#C3CAD6').body, { x: 562, y: 430 }),
    ...carSketch(640, '#C3CAD6').axles.map((axle) =>
      moving(carSketch(640, '#C3CAD6').wheel, { x: 562 + axle, y: 430 + carSketch(640, '').hub }),
    ),
    ...[
      [400, 330, 0.7],
      [700, 350, 1.2],
    ].map(([x = 0, y = 0, from = 0]) =>
      moving(spot(0, 0, 34, tone.red, 'fill-opacity=".25"') + spot(0, 0, 14, tone.red), {
        x,
        y,
        size: [
          [from, 0],
          [from + 0.3, 1.15],
          [from + 0.5, 1],
          [2.7, 1],
          [3, 0],
        ],
      }),
    ),
    moving(box(-60, -220, 120, 440, tone.green, 0, 'fill-opacity=".12"') + stroke('M0-220v440', tone.green, 8), {
      x: [
        [0, 210],
        [1.5, 915],
        [3, 210],
      ],
      y: 290,
    }),
  ]),
};

/** Rolls in from the left and stops. */
function arriving(x: number, y: number, length: number) {
  const car = carSketch(length, tone.green);
  const stops = (at: number) =>
    [
      [0.3, at - 420],
      [1.3, at],
    ] as const;
  return [
    moving(car.body, { x: stops(x), y }),
    ...car.axles.map((axle) =>
      moving(car.wheel, {
        x: stops(x + axle),
        y: y + car.hub,
        turn: [
          [0.3, -900],
          [1.3, 0],
        ],
      }),
    ),
  ];
}

/** A number plate around its middle. */
function plate(text: string) {
  return [
    box(-96, -26, 192, 52, tone.ink, 9),
    box(-92, -22, 184, 44, tone.white, 6),
    words(text, 0, 11, { size: 30, weight: 700, align: 'middle' }),
  ].join('');
}
