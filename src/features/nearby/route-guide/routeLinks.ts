import { system } from '@/platform/system';

type Destination = { name: string; latitude: number | string; longitude: number | string };
type BuildLink = (place: Destination) => string;

const encodedName = ({ name }: Destination) => encodeURIComponent(name);

/** The links that open the route to a place in a map app. T map takes the longitude first, the others the latitude. */
export const routeLinks = {
  naver: (place) => `nmap://route/car?dlat=${place.latitude}&dlng=${place.longitude}&dname=${encodedName(place)}`,
  kakao: ({ latitude, longitude }) => `daummaps://route?ep=${latitude},${longitude}&by=CAR`,
  tmap: (place) =>
    system.os === 'ios'
      ? `tmap://route?rGoName=${encodedName(place)}&rGoX=${place.longitude}&rGoY=${place.latitude}`
      : `tmap://route?goalx=${place.longitude}&goaly=${place.latitude}&goalname=${encodedName(place)}`,
} satisfies Record<string, BuildLink>;
