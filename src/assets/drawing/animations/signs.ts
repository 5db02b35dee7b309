import { tone } from '../colours';
import { animation, layer, type Track } from '../lottie';
import { circle, glyphAt, rect, stroke } from '../svg';

/** Turns clockwise at an even speed. */
export const fullTurns = (seconds: number, turns = 1): Track => ({
  linear: [
    [0, 0],
    [seconds, 360 * turns],
  ],
});

/** An arc of a circle, clockwise from its top; `share` is its part of the whole circle. */
export const arc = (radius: number, share: number) => {
  const angle = share * 2 * Math.PI;
  const endPoint = `${(radius * Math.sin(angle)).toFixed(2)} ${(-radius * Math.cos(angle)).toFixed(2)}`;
  return `M0 ${-radius}A${radius} ${radius} 0 ${share > 0.5 ? 1 : 0} 1 ${endPoint}`;
};

const centredGlyph = (glyph: string, size: number, colour: string) =>
  glyphAt(glyph, -size / 2, -size / 2, size, colour);
/** The bars that stand in for content while it loads: top, width and height. */
const bars = [
  [0, 240, 134],
  [150, 210, 16],
  [176, 150, 16],
  [208, 90, 12],
] as const;

export const signAnimations = {
  // White on a dark ring, to be seen on a green button, the toast's gray and a white page.
  spinner: animation('spinner', 48, 48, 0.8, [
    layer(circle(0, 0, 18, 'none', 'stroke="#111111" stroke-opacity=".16" stroke-width="5"'), { x: 24, y: 24 }),
    layer(stroke(arc(18, 0.3), tone.white, 5), { x: 24, y: 24, turn: fullTurns(0.8) }),
  ]),
  // Two arrowheads, one below the other, that light up in turn.
  'caret-down-white': animation(
    'caret-down-white',
    960,
    960,
    1.2,
    [
      { y: 330, startOpacity: 0.45, middleOpacity: 1 },
      { y: 560, startOpacity: 1, middleOpacity: 0.45 },
    ].map(({ y, startOpacity, middleOpacity }) =>
      layer(stroke('M-220-110L0 110L220-110', tone.white, 90), {
        x: 480,
        y: [
          [0, y],
          [0.6, y + 70],
          [1.2, y],
        ],
        show: [
          [0, startOpacity],
          [0.6, middleOpacity],
          [1.2, startOpacity],
        ],
      }),
    ),
  ),
  // A sheet of paper that swings and gets a red dot for news.
  'icon-QuoteNoti-new': animation('icon-QuoteNoti-new', 24, 24, 1.6, [
    layer(glyphAt('bill-line', -12, -3, 24, tone.white), {
      x: 12,
      y: 3,
      turn: [
        [0, 0],
        [0.2, 11],
        [0.45, -9],
        [0.7, 6],
        [0.95, -3],
        [1.2, 0],
      ],
    }),
    layer(circle(0, 0, 4, tone.white) + circle(0, 0, 3, tone.red), {
      x: 18.5,
      y: 5.5,
      size: [
        [0.2, 0],
        [0.6, 1.2],
        [0.9, 1],
      ],
    }),
  ]),
  'icon-ani-up': animation('icon-ani-up', 72, 72, 1.2, [
    layer(circle(0, 0, 34, tone.white, `stroke="${tone.mist}" stroke-width="2"`), { x: 36, y: 36 }),
    layer(stroke('M0 13V-13M-11-2L0-13L11-2', tone.ink, 4.5), {
      x: 36,
      y: [
        [0, 38],
        [0.6, 32],
        [1.2, 38],
      ],
    }),
  ]),
  skeleton: animation('skeleton', 240, 242, 1.4, [
    layer(bars.map(([y, width, height]) => rect(0, y, width, height, tone.mist, height > 20 ? 8 : 4)).join(''), {
      show: [
        [0, 1],
        [0.7, 0.45],
        [1.4, 1],
      ],
    }),
  ]),
  // Two rings half a beat apart, so that one is always moving.
  'driving-agent-call-loading': animation('driving-agent-call-loading', 200, 200, 2, [
    layer(circle(0, 0, 90, tone.green), {
      x: 100,
      y: 100,
      size: {
        linear: [
          [0, 0.4],
          [2, 1],
        ],
      },
      show: {
        linear: [
          [0, 0],
          [0.1, 0.28],
          [2, 0],
        ],
      },
    }),
    layer(circle(0, 0, 90, tone.green), {
      x: 100,
      y: 100,
      size: {
        linear: [
          [0, 0.7],
          [1, 1],
          [1.02, 0.4],
          [2, 0.7],
        ],
      },
      show: {
        linear: [
          [0, 0.14],
          [1, 0],
          [1.02, 0.28],
          [2, 0.14],
        ],
      },
    }),
    layer(circle(0, 0, 38, tone.green) + centredGlyph('steering-wheel-fill', 48, tone.white), {
      x: 100,
      y: 100,
      turn: [
        [0, 0],
        [0.5, -28],
        [1.5, 28],
        [2, 0],
      ],
    }),
  ]),
};
