import { system } from '@/platform/system';

type Destination = { name: string; latitude: number | string; longitude: number | string };
type Way = (place: Destination) => string;

const named = ({ name }: Destination) => encodeURIComponent(name);

/** How each map app is asked for the way to a place. Two take the latitude first, T map the longitude. */
export const routeLinks = {
  naver: (place) => `nmap://route/car?dlat=${place.latitude}&dlng=${place.longitude}&dname=${named(place)}`,
  kakao: ({ latitude, longitude }) => `daummaps://route?ep=${latitude},${longitude}&by=CAR`,
  tmap: (place) =>
    system.os === 'ios'
      ? `tmap://route?rGoName=${named(place)}&rGoX=${place.longitude}&rGoY=${place.latitude}`
      : `tmap://route?goalx=${place.longitude}&goaly=${place.latitude}&goalname=${named(place)}`,
} satisfies Record<string, Way>;
