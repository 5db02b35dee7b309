import type { RequestContext } from '../route';
import { type Brand, brands, type Model } from './catalogue';

/** The body that is drawn for a model or its category; the first match counts. */
const bodies: [looks: string, of: RegExp][] = [
  ['offroader', /그레나디어|랭글러|디펜더|브롱코/],
  ['hatch', /경형|쿠퍼|골프|^308|1시리즈|프리우스/],
  ['coupe', /스포츠카/],
  ['van', /RV/],
  ['pickup', /픽업/],
  ['suv', /SUV/],
];
const bodyOf = ({ name, category }: Model) => bodies.find(([, of]) => of.test(name) || of.test(category))?.[0] ?? '';

/** Brands of off-roaders alone. */
const OFF_ROAD = /지프|랜드로버|이네오스/;

const words = (...parts: string[]) => encodeURIComponent(parts.filter(Boolean).join('-'));

/** Addresses of pictures on the host that was called. The words in an address say what is drawn. */
export const picturesFor = ({ request }: Pick<RequestContext, 'request'>) => {
  const at = (path: string) => new URL(`/files/${path}.png`, request.url).href;
  /** The brand's place in the list gives it a mark that no other brand has. */
  const markOf = (brand: Brand, look: string) => at(`brands/${words(brand.name, look, `${brands.indexOf(brand)}`)}`);
  return {
    logo: ({ name }: Brand) => at(`brands/${words(name)}`),
    /** For places that say the name too. */
    mark: (brand: Brand) => markOf(brand, 'mark'),
    whiteLogo: (brand: Brand) => markOf(brand, 'white'),
    car: (model: Model, colour = '') => at(`car/${words(model.name, bodyOf(model), colour)}`),
    /** Tall pictures; the app lays texts over them. */
    showroom: ({ name }: Brand) => at(`scenes/showroom/${words(name, OFF_ROAD.test(name) ? 'offroader' : '')}`),
    curation: (keyword: string) => at(`scenes/curation/${words(keyword)}`),
    paint: (colour: string) => at(`texture/${words(colour)}`),
  };
};
