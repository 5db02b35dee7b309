import type { RequestContext } from '../route';
import { type Brand, brands, type Model } from './catalogue';

/** The body that is drawn for a model or its category; the first match counts. */
const bodies: [body: string, pattern: RegExp][] = [
  ['offroader', /그레나디어|랭글러|디펜더|브롱코/],
  ['hatch', /경형|쿠퍼|골프|^308|1시리즈|프리우스/],
  ['coupe', /스포츠카/],
  ['van', /RV/],
  ['pickup', /픽업/],
  ['suv', /SUV/],
];
const bodyOf = ({ name, category }: Model) =>
  bodies.find(([, pattern]) => pattern.test(name) || pattern.test(category))?.[0] ?? '';

/** Brands that sell off-roaders only: one stands in the picture of their showroom. */
const OFF_ROAD = /지프|랜드로버|이네오스/;

const joinWords = (...parts: string[]) => encodeURIComponent(parts.filter(Boolean).join('-'));

/** Addresses of pictures on the host that was called. The words in an address say what is drawn. */
export const picturesFor = ({ request }: Pick<RequestContext, 'request'>) => {
  const pictureUrl = (path: string) => new URL(`/files/${path}.png`, request.url).href;
  /** The number at the end chooses the drawing: each brand gets another one. */
  const markOf = (brand: Brand, look: string) =>
    pictureUrl(`brands/${joinWords(brand.name, look, `${brands.indexOf(brand)}`)}`);
  return {
    logo: ({ name }: Brand) => pictureUrl(`brands/${joinWords(name)}`),
    /** The logo without the brand's name, for places that show the name beside it. */
    mark: (brand: Brand) => markOf(brand, 'mark'),
    whiteLogo: (brand: Brand) => markOf(brand, 'white'),
    car: (model: Model, colour = '') => pictureUrl(`car/${joinWords(model.name, bodyOf(model), colour)}`),
    /** Tall pictures; the app lays texts over them. */
    showroom: ({ name }: Brand) =>
      pictureUrl(`scenes/showroom/${joinWords(name, OFF_ROAD.test(name) ? 'offroader' : '')}`),
    curation: (keyword: string) => pictureUrl(`scenes/curation/${joinWords(keyword)}`),
    paint: (colour: string) => pictureUrl(`texture/${joinWords(colour)}`),
  };
};
