import type { Place } from '@/platform/position.types';
import { areaOf, hasHouses, streetAddressAt } from './addresses';
import { metresBetween, pointOf } from './ground';
import { places } from './places';

/** Positions within this distance of a building's centre, in metres, belong to the building. */
const BUILDING_RADIUS = 35;

/** The address of a position, as the map page sends it. */
export function addressInfo(position: Place) {
  const point = pointOf(position);
  const { city, ward, quarter, area } = areaOf(point);
  const distanceTo = (place: (typeof places)[number]) => metresBetween(place.point, point);
  const building = places
    .filter((place) => distanceTo(place) < BUILDING_RADIUS)
    .sort((a, b) => distanceTo(a) - distanceTo(b))[0];
  // Houses without a name in 판교동 have long addresses: "경기도 성남시 분당구 판교역로192번길 12-3".
  const houseAddress =
    quarter === '판교동'
      ? `${city} ${ward} ${streetAddressAt(point).replace(' ', '192번길 ')}-3`
      : `${area} ${streetAddressAt(point)}`;
  // Parks, hills and the river have no road address.
  const roadAddress = building?.address ?? (hasHouses(point) ? houseAddress : '');
  // The town has no lots. Any number will do that is always the same for the same position.
  const lotNumber = 100 + (Math.round(Math.abs(point[0] + point[1] * 7)) % 900);
  return {
    city_do: city,
    gu_gun: ward,
    buildingName: building?.name ?? '',
    // The quarter, the address of the old system with the number of the lot (지번), and the road address.
    fullAddress: [`${area} ${quarter}`, `${area} ${quarter} ${lotNumber}`, roadAddress].join(','),
  };
}

/** The answer to a look-up, which has a single address: that of the road or, without one, that of the lot. */
export function lookedUpAddress(position: Place) {
  const { fullAddress, ...info } = addressInfo(position);
  return { ...info, fullAddress: fullAddress.split(',').findLast(Boolean) };
}
