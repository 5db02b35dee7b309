import { baseIcons } from './icons/base';
import { carIcons } from './icons/car';
import { inspectionIcons } from './icons/inspection';
import { sceneIcons } from './icons/scenes';
import { serviceIcons } from './icons/services';
import { type Picture, translate } from './svg';

const drawings = { ...baseIcons, ...carIcons, ...inspectionIcons, ...sceneIcons, ...serviceIcons };

/** Sizes in points of icons whose key ends without a size, or with a smaller one than screens use. */
const sizes: Record<string, number> = {
  'check-round-checked': 64,
  'icon-alert-triangle-filled-red': 40,
  'icon-auto-badge-16': 18,
  'icon-caret-right-20': 24,
  'icon-check-round-checked': 64,
  'icon-check-round-checked-20': 40,
  'icon-rent-48': 80,
  'icon-star-half-24': 48,
};
/** The categories of nearby places. Menus show their icons small, the list of places shows them large. */
const placeCategories = [
  'charge-station',
  'gas-station',
  'hydrogen-station',
  'nearby-service',
  'nearby-tire-shop',
  'nearby-wash-shop',
];
for (const category of placeCategories) sizes[`icon-${category}-16`] = 48;
// The icons of the parts of the car that the user photographs.
for (const key of Object.keys(inspectionIcons)) if (/(front|back|left|right)-24$/.test(key)) sizes[key] = 56;

const sizeOf = (key: string) => sizes[key] ?? Number(/-(\d+)$/.exec(key)?.[1] ?? 24);

export const icons: Record<string, Picture> = Object.fromEntries(
  Object.entries(drawings).map(([key, shape]) => {
    const size = sizeOf(key);
    return [key, { width: size, height: size, density: 3, draw: () => translate(0, 0, shape, size / 24) }];
  }),
);
