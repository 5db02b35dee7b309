import { partnerPages } from '@/assets/drawing/server/partnerPages';
import type { Picture } from '@/assets/drawing/svg';
import { exhibition } from './exhibition';
import { avatar, banner, cardFace, channel, fallbackPicture, logo, place, thumbnail } from './listPictures';
import { mark } from './mark';
import { type PictureAddress, seedOf } from './pictureAddress';
import { scene } from './scenes';
import { paint, vehicle } from './vehicles';

/** The first pattern that matches the address decides which function draws the picture. */
const drawings: readonly (readonly [RegExp, (address: PictureAddress) => Picture])[] = [
  [/webview/, (address) => partnerPages[`${address.name}.png`] ?? fallbackPicture(address)],
  [/images\/grenadier/, exhibition],
  [/\/scenes\//, scene],
  [/\bbanners?\b/, banner],
  [/\bchannel\b/, channel],
  [/\bcard-face\b/, cardFace],
  [/\b(texture|colou?r|paint)\b/, paint],
  [/\bbrands?\b.*\b(white|mark)\b/, mark],
  [/\b(brands?|logos?|makers?|insurance|cards?|bank|company)\b/, logo],
  [/\b(people|person|profile|user|dealers?)\b/, avatar],
  [/\b(places?|shops?|station|garage|repair|wash|tire)\b/, place],
  [/\b(cars?|vehicles?|models?)\b/, vehicle],
  [/\b(contents?|video|tv|radio|magazine)\b/, thumbnail],
];

export function drawingFor(address: string): Picture {
  const normalizedAddress = address.toLowerCase().replaceAll('_', '-');
  const words = normalizedAddress.split(/[^a-z0-9가-힣]+/).filter(Boolean);
  const name = (address.split('/').at(-1) ?? '').replace(/\.\w+$/, '');
  const [, draw = fallbackPicture] = drawings.find(([pattern]) => pattern.test(normalizedAddress)) ?? [];
  return draw({ name, words, seed: seedOf(address) });
}
