import type { ContentsPlaceInfo } from '@/api/rest/contents.types';
import { routeLinks } from '@/features/nearby/shared';
import { links } from '@/platform/links';
import { toSingleLine } from './lineBreaks';

export type Goal = 'direct' | 'parking';

/** The place on the map service's web page, for phones without a map app. */
const mapPageUrl = (latitude: number | string, longitude: number | string, address: string) =>
  `https://map.naver.com/?dlevel=8&lat=${latitude}&lng=${longitude}&query=${encodeURIComponent(toSingleLine(address))}`;

/** Opens the route to the place, or to the car park near it, in the first map app that is installed. */
export async function guideToPlace(place: ContentsPlaceInfo, goal: Goal) {
  const [longitude, latitude, address] =
    goal === 'parking'
      ? [place.parking_pos_x, place.parking_pos_y, place.parking_addr]
      : [place.pos_x, place.pos_y, place.addr];
  const urls = [mapPageUrl(latitude ?? '', longitude ?? '', address ?? '')];
  // Without a position the map's page can still look for the address.
  if (latitude && longitude) {
    const target = { name: place.name || toSingleLine(address ?? ''), latitude, longitude };
    urls.unshift(routeLinks.naver(target), routeLinks.tmap(target), routeLinks.kakao(target));
  }
  for (const url of urls) {
    const hasOpened = await links.open(url).then(
      () => true,
      () => false,
    );
    if (hasOpened) return;
  }
}
