import type { GasStation } from '@/api/rest/nearby.types';
import { system } from '@/platform/system';
import { routeLinks } from './routeLinks';

test('the link to a route has the form that its map app and system expect', () => {
  const place = { name: '역삼 & 주유소', latitude: 37.5, longitude: 127.03 } as GasStation;
  const name = encodeURIComponent(place.name);
  expect(routeLinks.naver(place)).toBe(`nmap://route/car?dlat=37.5&dlng=127.03&dname=${name}`);
  expect(routeLinks.kakao(place)).toBe('daummaps://route?ep=37.5,127.03&by=CAR');
  const os = jest.replaceProperty(system, 'os', 'android');
  expect(routeLinks.tmap(place)).toBe(`tmap://route?goalx=127.03&goaly=37.5&goalname=${name}`);
  os.replaceValue('ios');
  expect(routeLinks.tmap(place)).toBe(`tmap://route?rGoName=${name}&rGoX=127.03&rGoY=37.5`);
  os.restore();
});
