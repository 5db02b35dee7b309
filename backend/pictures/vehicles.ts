import type { Body } from '@/assets/drawing/car/bodies';
import { carInBox } from '@/assets/drawing/car/car';
import { mix } from '@/assets/drawing/colours';
import { type Picture, picture, verticalGradient } from '@/assets/drawing/svg';
import type { PictureAddress } from './pictureAddress';

/** The paint's colour by the words that name it in an address. */
const paints: Record<string, string> = {
  default: '#C9CED8',
  'white snow pearl 화이트 흰색': '#F1F3F6',
  'black 블랙 검정': '#23282F',
  'silver 실버 은색': '#C4CAD3',
  'gray grey graphite 그레이 회색': '#7C8592',
  'red 레드 빨강': '#D6383E',
  'blue navy 블루 파랑 네이비': '#2F6FD0',
  'green 그린 초록': '#2E8B63',
  'yellow 옐로우 노랑': '#F2C230',
  'orange 오렌지 주황': '#EE7B30',
  'brown beige 브라운 베이지': '#A88763',
};
const commonPaints = ['#F1F3F6', '#C4CAD3', '#7C8592', '#23282F', '#2F6FD0', '#D6383E'];

const colourOf = ({ words, seed }: PictureAddress) =>
  Object.entries(paints).find(([names]) => names.split(' ').some((name) => words.includes(name)))?.[1] ??
  (commonPaints[seed % commonPaints.length] as string);

/** The words in an address that name a car with this body. */
const bodies: Partial<Record<Body, string>> = {
  offRoader: 'offroader grenadier wrangler defender jimny jeep 그레나디어 랭글러 디펜더',
  pickup: 'pickup',
  van: 'van carnival staria 카니발 스타리아',
  coupe: 'coupe',
  hatch: 'hatch morning ray casper spark 모닝 레이 캐스퍼 스파크',
  suv: 'suv tucson santafe sorento sportage seltos palisade mohave niro kona torres qm6 gv70 gv80 ioniq5 ev3 ev6 ev9 xc60 glc x3 x5 q5 투싼 싼타페 쏘렌토 스포티지 셀토스 팰리세이드 코나 니로 토레스',
};
const bodyOf = (words: readonly string[]): Body =>
  (Object.keys(bodies) as Body[]).find((body) => bodies[body]?.split(' ').some((name) => words.includes(name))) ??
  'sedan';

/** A car on a transparent ground, five to three, with the body and paint that the address names. */
export const vehicle = (address: PictureAddress): Picture =>
  picture(300, 180, () => carInBox(300, 180, { colour: colourOf(address), body: bodyOf(address.words) }));

/** A small sample of a paint, for lists of colours. */
export const paint = (address: PictureAddress): Picture =>
  picture(60, 60, () => {
    const colour = colourOf(address);
    return verticalGradient('paint', 60, 60, mix(colour, '#FFFFFF', 0.25), colour);
  });
