import { placeOf } from '../map/ground';
import { type Spot, spots } from '../map/spots';
import type { Rank } from '../map/streets';

/** A site on the map, with the values that every kind of place has. */
export type Site = Pick<Spot, 'called' | 'luck'> & {
  where: { address: string; latitude: number; longitude: number; contact: string };
  /** Codes with commas between them. Each code is there with its own probability. */
  some: (chances: Record<string, number>) => string | null;
};

function siteOn({ point, address, city, called, luck }: Spot): Site {
  const phone = [
    city === '서울특별시' ? '02' : '031',
    500 + Math.floor(luck(90) * 60),
    1000 + Math.floor(luck(91) * 9000),
  ];
  return {
    called,
    luck,
    where: { address, ...placeOf(point), contact: phone.join('-') },
    some: (chances) =>
      Object.keys(chances)
        .filter((code, index) => luck(50 + index) < (chances[code] ?? 0))
        .join() || null,
  };
}

export const sites = (count: number, seed: number, apart: number, ranks: Rank[] = ['wide', 'street']) =>
  spots(count, seed, ranks, apart).map(siteOn);
