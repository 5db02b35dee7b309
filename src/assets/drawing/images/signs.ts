import { car } from '../car/car';
import { hues, tone } from '../colours';
import { initials, sign as letterSign } from '../iconLooks';
import { circle, glyphAt, picture, rect, stroke, textLine, translate, verticalGradient } from '../svg';

/** The app's logo, the line of a car's roof, 87 wide and 29 high. */
export const roof = (colour: string) =>
  stroke('M4 24c8-.5 12-4 18-9.5C28 9 35 5 45 5c12 0 19 5 26 10 4 2.8 11 2.5 12 9', colour, 4.5);
/** The logo with the app's name, 87 wide and 58 high. */
export const wordmark = (colour: string) =>
  roof(colour) + textLine('카브린', 43.5, 52, { size: 30, weight: 800, colour, align: 'middle' });

const centred = (width: number, height: number, colour: string, scale: number) =>
  picture(width, height, () => translate(width / 2 - 43.5 * scale, height / 2 - 29 * scale, wordmark(colour), scale));

const badge = (text: string) => picture(90, 90, () => translate(0, 0, initials(text), 90 / 24));
const importers = [
  'BMW',
  '벤츠',
  '아우디',
  'VW',
  '볼보',
  '미니',
  '렉서스',
  '토요타',
  '혼다',
  '포르쉐',
  'LR',
  '재규어',
  '지프',
  '포드',
  '푸조',
];

const disc = (letter: string, colour: 'green' | 'ink') => () => translate(0, 0, letterSign(letter, colour), 1);
const label = (text: string, hue: keyof typeof hues) =>
  picture(34, 16, () =>
    [
      rect(0, 0, 34, 16, hues[hue][0], 4),
      textLine(text, 17, 11.8, { size: 10.5, weight: 700, colour: hues[hue][1], align: 'middle' }),
    ].join(''),
  );

/** Names, numbers and labels. */
export const signImages = {
  'kavrin-logo-main': centred(80, 55, tone.green, 0.88),
  'kavrin-logo-white': centred(52, 32, tone.white, 0.54),
  'app-icon-gray': picture(
    80,
    80,
    () => rect(0, 0, 80, 80, tone.pale, 20) + translate(14.5, 23, wordmark(tone.white), 0.59),
  ),
  'main-splash': picture(
    400,
    868,
    () =>
      [
        rect(0, 0, 400, 868, tone.white),
        translate(200 - 43.5 * 2.1, 290, wordmark(tone.green), 2.1),
        textLine('운전자를 위한 모든 순간', 200, 452, { size: 18, colour: tone.slate, align: 'middle' }),
        // Without a size it only defines the colours of the path below.
        verticalGradient('lawn', 0, 0, '#DFF8EC', '#FFFFFF'),
        '<path d="M0 690c90-34 180-40 400 10v168H0z" fill="url(#lawn)"/>',
        translate(200, 706, car({ length: 190, colour: tone.green, angle: -48 })),
      ].join(''),
    3,
  ),
  ...Object.fromEntries(importers.map((name, index) => [`brand-logo-${index}`, badge(name)])),
  'chevrolet-90': badge('쉐보레'),
  'genesis-90': badge('제네시스'),
  'hyundai-90': badge('현대'),
  'kg-90': badge('KG'),
  'kia-90': badge('기아'),
  'renault-90': badge('르노'),
  ...Object.fromEntries(
    ['1', '2', '3', '4'].map((number) => [`round-number-${number}`, picture(24, 24, disc(number, 'green'))]),
  ),
  ...Object.fromEntries(
    ['1', '2', '3'].map((number) => [`vehicle-inspect-guide-no-${number}`, picture(24, 24, disc(number, 'ink'))]),
  ),
  'coupon-chauffeur': label('대리', 'green'),
  'coupon-entire': label('전체', 'slate'),
  'arrow-handler': picture(48, 20, () => stroke('M14 7l10 6 10-6', tone.pale, 4)),
  'image-insurance-tutorial-more': picture(6, 30, () => [5, 15, 25].map((y) => circle(3, y, 2.2, tone.pale)).join('')),
  'vehicle-inspect-title': picture(96, 29, () =>
    textLine('AI 수리견적', 48, 21, { size: 17.5, weight: 800, colour: tone.white, align: 'middle' }),
  ),
  'default-profile': picture(
    120,
    120,
    () => circle(60, 60, 60, tone.mist) + glyphAt('user-3-fill', 22, 22, 76, tone.pale),
  ),
};
