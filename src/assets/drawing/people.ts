import { mix } from './colours';
import { circle, stroke, translate } from './svg';

type Hair = 'short' | 'parted' | 'bob' | 'tied' | 'grey';
type Clothes = 'suit' | 'blouse' | 'jumper' | 'uniform';
export type Person = { hair: Hair; clothes: Clothes; colour: string; skin?: string; glasses?: boolean };

const ink = '#2A2A33';
const hairColours: Record<Hair, string> = {
  short: '#2B2622',
  parted: '#3A2A22',
  bob: '#33241F',
  tied: '#2B2024',
  grey: '#A7ABB3',
};

const fringe: Record<Hair, string> = {
  short: 'M32.5 42c-3-19 6-28 18-28s20.5 8 17 28c-1.2-5.5-2.6-9-5.5-12-8 2.5-17.5 2.3-23.5-.5-3.3 3-4.8 7-6 12.5z',
  parted: 'M32.5 43C28 22 39 13 51 13.5 64 14 71 24 67.5 43c-1-6-3-10.5-6.5-14-9 .5-16-2-20-6.5-1 8-5.5 11-8.5 20.5z',
  bob: 'M32.5 44c-3-16 5-28 17.5-28s20.5 12 17.5 28c-2-7-6-12-11-15-6 6-15 8-24 15z',
  tied: 'M32.5 42c-2.5-18 6-27 17.5-27s20 9 17.5 27c-2-8-8-14.5-17.5-15-9.5.5-15.5 7-17.5 15z',
  grey: 'M32.5 42c-3-17 6-27 18-27s20 9 17 27c-1.2-6-3-10-6-12.5-8 1.5-16 1.5-22.5 0-3.5 3-5.2 7-6.5 12.5z',
};
const backHair: Partial<Record<Hair, string>> = {
  bob: 'M50 12c15 0 23 11 23 27 0 12 1 20 3 27-7 3.5-45 3.5-52 0 2-7 3-15 3-27 0-16 8-27 23-27z',
  tied: 'M53 16a9.500 9.500 0 1 1 12 7z',
};

const shoulders = 'M10 102c1-20 12-27.5 29-29.5h22c17 2 28 9.5 29 29.5z';
const clothing: Record<Clothes, (colour: string) => string> = {
  suit: (colour) =>
    [
      `<path d="${shoulders}" fill="${colour}"/>`,
      '<path d="M40 71l10 31 10-31z" fill="#FFFFFF"/>',
      '<path d="M47.5 77h5l-1 4 3 17-4.5 5-4.5-5 3-17z" fill="#00A862"/>',
      `<path d="M40 70.5l-7 5 4 10 13 17zM60 70.5l7 5-4 10-13 17z" fill="${mix(colour, '#FFFFFF', 0.12)}"/>`,
    ].join(''),
  blouse: (colour) =>
    [
      `<path d="${shoulders}" fill="${colour}"/>`,
      '<path d="M40 71l10 14 10-14z" fill="#FFFFFF"/>',
      `<path d="M40 70.5l-6 5 8 11 8-3zM60 70.5l6 5-8 11-8-3z" fill="${mix(colour, '#FFFFFF', 0.18)}"/>`,
    ].join(''),
  jumper: (colour) =>
    `<path d="${shoulders}" fill="${colour}"/>${stroke('M39 73.5c4 6.5 18 6.5 22 0', mix(colour, '#0B1220', 0.15), 3.5)}`,
  uniform: (colour) =>
    [
      `<path d="${shoulders}" fill="${colour}"/>`,
      '<path d="M41 71l9 11 9-11z" fill="#FFFFFF"/>',
      `<path d="M40.5 70.5l-6 4.5 9 10 6.5-4zM59.5 70.5l6 4.5-9 10-6.5-4z" fill="${mix(colour, '#0B1220', 0.14)}"/>`,
      stroke('M50 84v18', mix(colour, '#0B1220', 0.2), 1.6),
    ].join(''),
};

/** A person's head and shoulders on a grid of 100; the shoulders end at the lower edge. */
export function person({ hair, clothes, colour, skin = '#F6CFB2', glasses = false }: Person) {
  const shade = mix(skin, '#B0603A', 0.22);
  const back = backHair[hair];
  return [
    back ? `<path d="${back}" fill="${hairColours[hair]}"/>` : '',
    translate(0, -5, clothing[clothes](colour)),
    `<path d="M42.5 56h15v9.5c0 4-3 7-7.5 7s-7.5-3-7.5-7z" fill="${shade}"/>`,
    circle(33.5, 44, 3.8, shade),
    circle(66.5, 44, 3.8, shade),
    `<path d="M33.5 38c0-12 7-18 16.5-18s16.5 6 16.5 18c0 14-6.5 25-16.5 25s-16.5-11-16.5-25z" fill="${skin}"/>`,
    `<path d="${fringe[hair]}" fill="${hairColours[hair]}"/>`,
    circle(43.5, 43.5, 1.9, ink),
    circle(56.5, 43.5, 1.9, ink),
    stroke('M41 38.5c1.5-1 3.5-1 5 0M54 38.5c1.5-1 3.5-1 5 0', hairColours[hair], 1.4),
    stroke('M45.5 53c2.5 2.4 6.5 2.4 9 0', '#B5553F', 1.7),
    glasses
      ? stroke('M38.5 43.5a5 5 0 1 0 10 0a5 5 0 1 0-10 0zM51.5 43.5a5 5 0 1 0 10 0a5 5 0 1 0-10 0zM48.5 43h3', ink, 1.3)
      : '',
  ].join('');
}

/** A person in a disc of the diameter `size`, whose box has its upper left corner at x, y. */
export const portrait = (options: Person, x: number, y: number, size: number, ground: string) =>
  translate(
    x,
    y,
    `<clipPath id="face${x}"><circle cx="50" cy="50" r="50"/></clipPath><g clip-path="url(#face${x})">${circle(50, 50, 50, ground)}${translate(-9, -6, person(options), 1.18)}</g>`,
    size / 100,
  );
