import type { Place } from '@/platform/position.types';
import { shops } from '../nearby/shops';
import { gasStations } from '../nearby/stations';
import { placeOf } from './ground';
import { places } from './places';
import { drive } from './route';

export { lookedUpAddress } from './addressInfo';

const PER_PAGE = 20;

const namedPlaces = places.map(({ id, name, address, point }) => ({ id, name, address, ...placeOf(point) }));
const allPlaces = [
  ...namedPlaces,
  // The shores of a lake share its id.
  ...namedPlaces
    .filter(({ name }) => name === '석촌호수')
    .flatMap((lake) => ['동호', '서호'].map((shore) => ({ ...lake, name: `${lake.name} ${shore}` }))),
  // No road leads there.
  { id: '900', name: '우면산 약수터', address: '', latitude: 37.4752, longitude: 127.0105 },
  ...gasStations.map((station) => ({ ...station, id: String(station.gas_station_id) })),
  ...shops.map((shop) => ({ ...shop, id: String(shop.car_service_shop_id) })),
];

/** Finds the places whose name or address contains every word. Names that begin with the text come first. */
export function searchPlaces(text: string, page: number) {
  const words = text.toLowerCase().split(/\s+/).filter(Boolean);
  const matches = allPlaces
    .filter(({ name, address }) => words.every((word) => `${name} ${address}`.toLowerCase().includes(word)))
    .sort((a, b) => Number(b.name.startsWith(text)) - Number(a.name.startsWith(text)));
  const poi = matches
    .slice((page - 1) * PER_PAGE, page * PER_PAGE)
    .map(({ id, name, address, latitude, longitude }) => ({
      id,
      name,
      newAddressList: {
        newAddress: address
          ? [{ centerLat: String(latitude), centerLon: String(longitude), fullAddressRoad: address }]
          : [],
      },
    }));
  return { searchPoiInfo: { totalCount: String(matches.length), pois: { poi } } };
}

export function routeBetween(from: Place, to: Place) {
  const { metres, seconds, path } = drive(from, to);
  return {
    type: 'FeatureCollection',
    features: [
      {
        type: 'Feature',
        geometry: { type: 'LineString', coordinates: path.map(({ latitude, longitude }) => [longitude, latitude]) },
        properties: { totalDistance: metres, totalTime: seconds },
      },
    ],
  };
}
