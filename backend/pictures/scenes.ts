import type { Body } from '@/assets/drawing/car/bodies';
import { car, carInBox } from '@/assets/drawing/car/car';
import { type Hue, hues, mix } from '@/assets/drawing/colours';
import { ridge, tree } from '@/assets/drawing/scenery';
import {
  circle,
  emblemAt,
  type Picture,
  picture,
  rect,
  stroke,
  translate,
  verticalGradient,
} from '@/assets/drawing/svg';
import type { PictureAddress } from './pictureAddress';

const WIDTH = 375;

/** Asphalt from `ground` to the picture's lower edge. */
const road = (height: number, ground: number, colour: string, lineColour: string) =>
  [
    rect(0, ground, WIDTH, height - ground, colour),
    rect(0, ground, WIDTH, 3, lineColour, 0, 'opacity=".6"'),
    stroke(`M-10 ${ground + 96}h${WIDTH + 20}`, lineColour, 4, 'stroke-dasharray="40 28"'),
  ].join('');

/** Houses with lit windows at night. */
function night(height: number, ground: number) {
  const houses = Array.from({ length: 13 }, (_, index) => {
    const roof = ground - 90 - ((index * 67) % 150);
    const windows = Array.from({ length: 9 }, (__, floor) =>
      (index * 5 + floor * 3) % 4
        ? ''
        : rect(index * 30 + 6 + (floor % 2) * 9, roof + 14 + floor * 15, 6, 8, '#FFD98A', 1, 'opacity=".75"'),
    );
    return (
      rect(index * 30 - 2, roof, 27, ground - roof, mix('#1A2740', '#2C3F63', (index % 4) / 3), 2) + windows.join('')
    );
  });
  return [
    verticalGradient('sky', WIDTH, height, '#0B1324', '#2A3D66'),
    circle(300, 96, 26, '#F6E7B8', 'opacity=".9"'),
    ...houses,
    road(height, ground, '#1D2942', '#5B6C92'),
  ].join('');
}

/** The coast road at sunset. */
const coast = (height: number, ground: number) =>
  [
    verticalGradient('sky', WIDTH, height, '#E86F51', '#FFD9A0'),
    circle(108, ground - 62, 44, '#FFF1C9'),
    rect(0, ground - 60, WIDTH, 70, '#5E7FA8'),
    ...[0, 1, 2, 3].map((row) =>
      rect(70 - row * 12, ground - 52 + row * 13, 76 + row * 24, 3, '#FFE4B0', 1.5, 'opacity=".7"'),
    ),
    road(height, ground, '#4A4442', '#F4E3C3'),
  ].join('');

const hills = (height: number, ground: number) =>
  [
    verticalGradient('sky', WIDTH, height, '#274B4E', '#C9D9BE'),
    ridge(WIDTH, ground - 150, '#4F7470'),
    ridge(WIDTH, ground - 80, '#7E9C80'),
    rect(0, ground - 34, WIDTH, 60, '#7FA06B'),
    ...[24, 64, 318, 352].map((x, index) => tree(x, ground - 12, 60 + (index % 2) * 18)),
    road(height, ground, '#55605F', '#E8ECE2'),
  ].join('');

/** Light from above on a floor that fades into the wall. */
const studio = (height: number, ground: number, colour: string) =>
  [
    verticalGradient('wall', WIDTH, height, mix('#10151F', colour, 0.28), mix('#10151F', colour, 0.75)),
    `<path d="M${WIDTH / 2 - 70} 0h140L${WIDTH / 2 + 210} ${ground}a210 46 0 0 0-420 0z" fill="#FFFFFF" opacity=".07"/>`,
    `<ellipse cx="${WIDTH / 2}" cy="${ground}" rx="210" ry="46" fill="#FFFFFF" opacity=".16"/>`,
  ].join('');

const landscapes = [night, hills, coast];
const carColours = ['#C9CED8', '#D6383E', '#F1F3F6', '#2F6FD0', '#2E8B63'];
const wallColours = ['#3B5B8C', '#7A3E48', '#3E6B5C', '#5A4E86', '#6B5A3E', '#3F4B5C'];
const bodies: Body[] = ['sedan', 'suv', 'coupe'];
const pick = <Item>(items: readonly Item[], seed: number) => items[seed % items.length] as Item;

/** For the title of a theme: the object, colour and car in its picture. */
const themes: [title: RegExp, object: string, hue: Hue, body: Body][] = [
  [/첫차/, 'key', 'green', 'hatch'],
  [/아이/, 'baby-bottle', 'amber', 'van'],
  [/캠핑/, 'camping', 'teal', 'offRoader'],
  [/만 원/, 'money-bag', 'blue', 'sedan'],
  [/기름값/, 'fuel-pump', 'green', 'sedan'],
  [/전기차/, 'high-voltage', 'violet', 'suv'],
  [/골프/, 'person-golfing-light', 'teal', 'suv'],
  [/출퇴근/, 'briefcase', 'blue', 'sedan'],
  [/드림카/, 'star', 'rose', 'coupe'],
];

const theme = ({ name, seed }: PictureAddress): Picture =>
  picture(WIDTH, WIDTH, () => {
    const [, object, hue, body] = themes.find(([title]) => title.test(name)) ?? pick(themes, seed);
    const [pale, accent] = hues[hue];
    return [
      rect(0, 0, WIDTH, WIDTH, pale),
      circle(WIDTH / 2, 168, 124, accent, 'opacity=".16"'),
      emblemAt(object, WIDTH / 2 - 62, 62, 124),
      translate(62, 176, carInBox(250, 150, { body, colour: accent })),
    ].join('');
  });

/** Pictures behind texts of the app: the home's banners, a brand's showroom, a theme. */
export const scene = (address: PictureAddress): Picture => {
  const { words, name } = address;
  /** A name that is a number chooses the scene: pictures numbered in a row then differ. */
  const seed = Number(name) || address.seed;
  if (words.includes('curation')) return theme(address);
  const body = words.includes('offroader') ? 'offRoader' : pick(bodies, seed);
  const colour = pick(carColours, seed);
  if (words.includes('showroom')) {
    const height = 380;
    return picture(
      WIDTH,
      height,
      () =>
        studio(height, 196, pick(wallColours, seed)) +
        translate(WIDTH / 2, 208, car({ length: 300, colour, body, angle: -38 })),
    );
  }
  const height = 560;
  const ground = 276;
  return picture(WIDTH, height, () =>
    [
      pick(landscapes, seed)(height, ground),
      translate(WIDTH / 2, ground + 78, car({ length: 345, colour, body, angle: -40 })),
    ].join(''),
  );
};
