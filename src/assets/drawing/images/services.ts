import { car } from '../car/car';
import { hues, tone } from '../colours';
import { portrait } from '../people';
import { circle, emblemAt, glyphAt, picture, rect, textLine, translate } from '../svg';
import { chat } from './chat';

const bankCard = (from: string, glyph: string) =>
  picture(120, 78, () =>
    [
      rect(1, 1, 118, 76, from, 10),
      rect(14, 20, 20, 15, '#FFE08A', 3),
      rect(14, 50, 46, 6, tone.white, 3, 'opacity=".55"'),
      rect(14, 61, 30, 5, tone.white, 2.5, 'opacity=".35"'),
      glyphAt(glyph, 82, 42, 28, tone.white),
    ].join(''),
  );

export const serviceImages = {
  'img-credit-card-personal': bankCard(tone.green, 'user-3-fill'),
  'img-credit-card-shared': bankCard('#1479E6', 'group-fill'),
  img_driver: picture(94, 94, () =>
    portrait({ hair: 'short', clothes: 'uniform', colour: tone.green }, 0, 0, 94, hues.green[0]),
  ),
  'chatbot-image': chat,
  'voc-message': picture(180, 164, () =>
    [
      circle(90, 84, 74, hues.green[0]),
      rect(36, 46, 108, 72, tone.white, 16),
      '<path d="M66 114l-6 22 26-20z" fill="#FFFFFF"/>',
      ...[68, 90, 112].map((x) => circle(x, 82, 6, tone.green)),
      emblemAt('red-heart', 126, 26, 34),
    ].join(''),
  ),
  'image-insurance-event-top-banner': picture(375, 140, () =>
    [
      rect(0, 0, 375, 140, hues.blue[0]),
      textLine('내 차에 꼭 맞는', 24, 58, { size: 19, weight: 500 }),
      textLine('자동차 보험 찾기', 24, 86, { size: 22, weight: 800 }),
      translate(282, 112, car({ length: 150, colour: '#0084FF', angle: -48 })),
      emblemAt('umbrella', 262, 12, 54),
    ].join(''),
  ),
};
