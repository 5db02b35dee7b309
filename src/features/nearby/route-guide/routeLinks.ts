import { system } from '@/platform/system';

type Destination = { name: string; latitude: number | string; longitude: number | string };
type Way = (place: Destination) => string;

const named = ({ name }: Destination) => encodeURIComponent(name);

/** The links that open the route to a place in a map app. T map takes the longitude first, the others the latitude. */
export const routeLinks = {
  naver: (place) => `nmap://route/car?dlat=${place.latitude}&dlng=${place.longitude}&dname=${named(place)}`,
  kakao: ({ latitude, longitude }) => `daummaps://route?ep=${latitude},${longitude}&by=CAR`,
  tmap: (place) =>
    system.os === 'ios'
      ? `tmap://route?rGoName=${named(place)}&rGoX=${place.longitude}&rGoY=${place.latitude}`
      : `tmap://route?goalx=${place.longitude}&goaly=${place.latitude}&goalname=${named(place)}`,
} satisfies Record<string, Way>;
