import type { Body } from '@/assets/drawing/car/bodies';
import { car, carInBox } from '@/assets/drawing/car/car';
import { type Hue, hues, mix } from '@/assets/drawing/colours';
import { initials } from '@/assets/drawing/iconLooks';
import { type Person, person } from '@/assets/drawing/people';
import { ridge, street, tree } from '@/assets/drawing/scenery';
import {
  circle,
  emblemAt,
  glyphAt,
  type Picture,
  picture,
  rect,
  textLine as text,
  translate,
  verticalGradient,
} from '@/assets/drawing/svg';
import type { PictureAddress } from './pictureAddress';

// The small pictures of lists and rows: banners, logos, payment cards, faces, shops and previews of contents.

const bright: readonly Hue[] = ['green', 'blue', 'amber', 'rose', 'violet', 'teal'];
const hueOf = ({ seed }: PictureAddress) => bright[seed % bright.length] as Hue;
const oneOf = <Item>(items: readonly Item[], { seed }: PictureAddress) => items[(seed >>> 3) % items.length] as Item;

/** The object in a picture, by a word of its Korean title. */
const topics: readonly (readonly [RegExp, string])[] = [
  [/보험/, 'umbrella'],
  [/세차/, 'sponge'],
  [/타이어/, 'wheel'],
  [/대리|기사/, 'automobile'],
  [/쿠폰|할인/, 'ticket'],
  [/혜택|이벤트|선물|경품/, 'wrapped-gift'],
  [/정비|수리/, 'wrench'],
  [/전기차|충전/, 'high-voltage'],
  [/주유|유가/, 'fuel-pump'],
  [/겨울/, 'snowflake'],
  [/경고등/, 'warning'],
  [/사고/, 'construction'],
  [/서류|자동차세|세금/, 'clipboard'],
  [/여행|드라이브|캠핑/, 'camping'],
  [/금융|할부|대출|포인트|시세|팔기/, 'coin'],
];
const topicOf = ({ name }: PictureAddress) => topics.find(([word]) => word.test(name))?.[1];

const isKorean = (name: string) => /[가-힣]/.test(name);

/** Breaks a title that is longer than `maxLength` into two lines, near its middle and if possible after a comma. */
const breakTitle = (title: string, maxLength: number) => {
  if (title.length <= maxLength || !title.includes(' ')) return [title];
  const distance = (blank: number) => Math.abs(blank - title.length / 2) - (title[blank - 1] === ',' ? 4 : 0);
  const blanks = [...title.matchAll(/ /g)].map(({ index }) => index);
  const bestBlank = blanks.reduce((best, blank) => (distance(blank) < distance(best) ? blank : best));
  return [title.slice(0, bestBlank), title.slice(bestBlank + 1)];
};

/** The width of a row of text at font size 1. */
const textWidth = (row: string) => [...row].reduce((sum, letter) => sum + (/[가-힣]/.test(letter) ? 0.87 : 0.4), 0);

/** The wide banner of the home pages, 4.9 to 1, with the title from its address. */
export const banner = (address: PictureAddress): Picture =>
  picture(343, 70, () => {
    const [ground] = hues[hueOf(address)];
    const rows = isKorean(address.name) ? breakTitle(address.name, 12) : [];
    const size = Math.min(17, 170 / Math.max(1, ...rows.map((row) => row.length * 0.88)));
    const topic = topicOf(address);
    return [
      rect(0, 0, 343, 70, ground),
      ...rows.map((row, index) => text(row, 20, 41 + (index - (rows.length - 1) / 2) * 23, { size, weight: 700 })),
      // The corner to the right belongs to the carousel's counter.
      topic && topic !== 'automobile'
        ? emblemAt(topic, 240, 10, 50)
        : translate(194, 4, carInBox(98, 62, { colour: hues[hueOf(address)][1] })),
    ].join('');
  });

/** Words that the short form of a company's name leaves out. */
const companyWords = /자동차|모빌리티|코리아|손해보험|해상|화재|카드|은행/g;

/** A company's short name on a badge or, where the address asks for white, in white on a transparent ground. */
export const logo = ({ name, words }: PictureAddress): Picture => {
  const companyName = name.replace(/[-_ ]?(logo|white|black|x?\d+)\b/gi, '');
  const parts = companyName.split(/[-_ ]+/).filter(Boolean);
  const latinInitials = () =>
    parts.length > 1 ? parts.map(([first]) => first).join('') : companyName.slice(0, companyName.length > 4 ? 2 : 4);
  const shortName = isKorean(companyName)
    ? companyName.replace(companyWords, '') || companyName
    : latinInitials().slice(0, 4).toUpperCase();
  return picture(96, 96, () =>
    translate(0, 0, words.includes('white') ? initials(shortName, 'none', 'white') : initials(shortName), 4),
  );
};

/** The face of a payment card; its lower right is left free for name and number. */
export const cardFace = ({ seed }: PictureAddress): Picture =>
  picture(240, 144, () => {
    // The lower bits of the seed would give half of the cards one colour: their names differ in a letter or two.
    const [, accent] = Object.values(hues)[(seed >>> 10) % 7] ?? hues.green;
    return [
      verticalGradient('face', 240, 144, mix(accent, '#000000', 0.08), mix(accent, '#000000', 0.4)),
      circle(214, 10, 74, '#FFFFFF', 'opacity=".09"'),
      circle(238, 58, 74, '#FFFFFF', 'opacity=".07"'),
      rect(20, 22, 34, 26, '#F4D58A', 5),
      '<path d="M20 35h11M43 35h11M31 22v26M43 22v26" stroke="#B8924A" stroke-width="1.2" fill="none"/>',
    ].join('');
  });

const faces: readonly Person[] = [
  { hair: 'short', clothes: 'jumper', colour: '#5B8DEF' },
  { hair: 'bob', clothes: 'blouse', colour: '#E5718A' },
  { hair: 'parted', clothes: 'suit', colour: '#334155', glasses: true },
  { hair: 'tied', clothes: 'jumper', colour: '#F2B84B' },
  { hair: 'grey', clothes: 'suit', colour: '#475569' },
];
export const avatar = (address: PictureAddress): Picture =>
  picture(120, 120, () =>
    address.name.includes('icon')
      ? rect(0, 0, 120, 120, '#EBECF0') + glyphAt('user-3-fill', 22, 22, 76, '#C3C7D0')
      : rect(0, 0, 120, 120, hues[hueOf(address)][0]) + translate(-4, 0, person(oneOf(faces, address)), 1.28),
  );

const shopSigns: readonly (readonly [string, string])[] = [
  ['wash', 'sponge'],
  ['tire', 'wheel'],
  ['gas', 'fuel-pump'],
  ['charge', 'high-voltage'],
  ['station', 'fuel-pump'],
];

/** A shop at a street. */
export const place = (address: PictureAddress): Picture =>
  picture(320, 180, () => {
    const [ground, accent] = hues[hueOf(address)];
    const kind = shopSigns.find(([word]) => address.words.includes(word))?.[1] ?? 'wrench';
    return [
      street(320, 180, 128, 'blue'),
      rect(86, 52, 148, 82, '#FFFFFF', 4) + rect(80, 44, 160, 22, accent, 4),
      rect(100, 78, 56, 56, ground, 3) + emblemAt(kind, 170, 80, 44),
      tree(52, 132, 58),
      translate(262, 150, car({ length: 92, colour: accent })),
    ].join('');
  });

/** A car on its way: through the town by day or by night, or in the mountains. */
function onTheWay(address: PictureAddress, width: number, height: number) {
  const ground = height * 0.66;
  const colour = hues[hueOf(address)][1];
  const drive = (body: Body) =>
    translate(width * 0.14, height * 0.3, carInBox(width * 0.72, height * 0.6, { colour, body }));
  return oneOf(
    [
      () => street(width, height, ground, hueOf(address)) + tree(width * 0.1, ground, 64) + drive('sedan'),
      () => street(width, height, ground, 'blue', true) + drive('suv'),
      () =>
        [
          verticalGradient('dusk', width, height, '#FFD9A8', '#FFF3DC'),
          circle(width * 0.76, height * 0.26, height * 0.11, '#FF9F5A'),
          ridge(width, ground * 0.84, '#9DB7A0'),
          ridge(width, ground * 1.04, '#7C9C83'),
          rect(0, ground, width, height, '#C9B48A'),
          drive('offRoader'),
        ].join(''),
    ],
    address,
  )();
}

/** A preview of a film, an episode or an article, in the shape that each has in its lists. */
export const thumbnail = (address: PictureAddress): Picture => {
  const { words, name } = address;
  const isMagazine = words.includes('magazine');
  const [width, height] = isMagazine ? [240, 300] : words.includes('radio') ? [240, 240] : [320, 180];
  return picture(width, height, () => {
    if (!isKorean(name)) return onTheWay(address, width, height);
    const [ground, accent] = hues[hueOf(address)];
    const rows = breakTitle(name, 7);
    const fontSize = Math.min(27, (width - 30) / Math.max(...rows.map(textWidth)));
    // The magazine's covers have a title of one line; the cards of its slide shows, drawn here too, have a sentence. An
    // article's page shows only the middle of the cover.
    const isCover = isMagazine && rows.length === 1;
    const emblemSize = height * (isCover ? 0.38 : 0.44);
    const [x, y] = isCover ? [width * 0.5, height * 0.53] : [width * 0.62, height * 0.66];
    return [
      rect(0, 0, width, height, ground),
      circle(x, y, emblemSize * 0.82, accent, 'opacity=".14"'),
      emblemAt(topicOf(address) ?? 'automobile', x - emblemSize / 2, y - emblemSize / 2, emblemSize),
      ...rows.map((row, index) => text(row, 20, 44 + index * 34, { size: fontSize, weight: 800 })),
    ].join('');
  });
};

const channels = ['television', 'radio', 'newspaper', 'automobile', 'wrench', 'camping', 'microphone'];
export const channel = (address: PictureAddress): Picture =>
  picture(96, 96, () => {
    const number = Number(address.name) || 1;
    return (
      rect(0, 0, 96, 96, hues[bright[number % bright.length] as Hue][0]) +
      emblemAt(channels[(number - 1) % channels.length] as string, 20, 20, 56)
    );
  });

/** For an address in which no word is known. */
export const fallbackPicture = (address: PictureAddress): Picture =>
  picture(320, 180, () =>
    [
      rect(0, 0, 320, 180, hues[hueOf(address)][0]),
      translate(160, 128, car({ length: 210, colour: hues[hueOf(address)][1], angle: -48 })),
    ].join(''),
  );
