import { tone } from '../colours';
import { picture, rect } from '../svg';

const sizes = {
  'certi-dealer': [60, 60],
  'chauffeur-event-img-0': [375, 560],
  'chauffeur-event-img-1': [375, 420],
  'chauffeur-event-img-2': [375, 400],
  'chauffeur-event-img-3': [375, 320],
  'connected-sponsored-service': [335, 140],
  'coupon-market': [34, 16],
  'coupon-product': [34, 16],
  'coupon-tune': [34, 16],
  'coupon-wash': [34, 16],
  'default-dealer-profile': [80, 80],
  'finance-local': [335, 160],
  'grenadier-home-mini-banner': [335, 68],
  'grenadier-logo': [160, 32],
  'home-main': [335, 200],
  'image-payment-card': [120, 78],
  'image-repair-card-step1': [280, 200],
  'image-repair-card-step2': [280, 200],
  'image-repair-card-step3': [280, 200],
  'image-repair-card-step4': [280, 200],
  'kavrin-logo-header': [68, 24],
  'new-car-buying-consulting': [160, 120],
  'new-car-home-banner': [335, 68],
  'new-car-mail-blue': [80, 80],
  'new-car-manage-graphic': [335, 180],
  'new-car-matching': [335, 180],
  'new-car-quotes-green': [80, 80],
  'new-car-renting-consulting': [160, 120],
  'product-fire-extinguisher': [120, 120],
  'quick-delivery': [335, 160],
  'quotes-illustration': [200, 140],
} as const;

const digits = ['plain', 'warn', 'danger'].flatMap((look) =>
  Array.from({ length: 10 }, (_, digit) => [`image-number-${look}-${digit}`, [28, 40]] as const),
);

/** Keys that no screen shows today: plain pictures in their sizes. */
export const spareImages = Object.fromEntries(
  [...Object.entries(sizes), ...digits].map(([key, [width, height]]) => [
    key,
    picture(width, height, () => rect(0, 0, width, height, tone.mist)),
  ]),
);
