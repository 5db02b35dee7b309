import type { Place } from '@/platform/position.types';
import { areaOf, houseAt } from './addresses';
import { metresBetween, pointOf } from './ground';
import { places } from './places';

/** A position belongs to a building when it is at most this many metres from the building's middle. */
const NEAR = 35;

/** What lies at a position, as the map service says it. */
export function addressInfo(position: Place) {
  const point = pointOf(position);
  const { city, ward, quarter, area } = areaOf(point);
  const far = (place: (typeof places)[number]) => metresBetween(place.point, point);
  const near = places.filter((place) => far(place) < NEAR).sort((one, other) => far(one) - far(other))[0];
  const road = near?.address ?? `${area} ${houseAt(point)}`;
  const lot = 100 + (Math.round(Math.abs(point[0] + point[1] * 7)) % 900);
  return {
    city_do: city,
    gu_gun: ward,
    buildingName: near?.name ?? '',
    // The quarter, the lot by which the place was known before streets had numbers, and the road address.
    fullAddress: [`${area} ${quarter}`, `${area} ${quarter} ${lot}`, road].join(','),
  };
}
