import { placeOf } from '../map/ground';
import { type Spot, type SpotsOptions, spots } from '../map/spots';

/** A spot on the map, with the data that fuel stations and all shops have. */
export type Site = Pick<Spot, 'areaName' | 'random'> & {
  location: { address: string; latitude: number; longitude: number; contact: string };
  /** Returns codes with commas between them. `chances` has the probability of each code, from 0 to 1. */
  pickCodes: (chances: Record<string, number>) => string | null;
};

function createSite({ point, address, city, areaName, random }: Spot): Site {
  const phone = [
    city === '서울특별시' ? '02' : '031',
    500 + Math.floor(random(90) * 60),
    1000 + Math.floor(random(91) * 9000),
  ];
  return {
    areaName,
    random,
    location: { address, ...placeOf(point), contact: phone.join('-') },
    pickCodes: (chances) =>
      Object.keys(chances)
        .filter((code, index) => random(50 + index) < (chances[code] ?? 0))
        .join() || null,
  };
}

export const sites = (options: SpotsOptions) => spots(options).map(createSite);
