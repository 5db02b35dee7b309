import { localSettings } from '@/core/settings.types';
import { refusal } from '../refusal';
import { type Asked, get, type Route } from '../route';

const { TMAP_API_KEY } = localSettings('');

/** Laying the streets takes a moment, which only those who ask for them wait. Loaded as in ../files.ts. */
const lookups = (): typeof import('./lookups') => require('./lookups');

/** The key comes in a header or as a parameter. */
const opened = (path: string, answer: (query: Asked['query']) => unknown): Route =>
  get(path, ({ request, query }) => {
    if ((request.headers.get('appKey') ?? query.appKey) !== TMAP_API_KEY) throw refusal(403, 'no valid appKey');
    return answer(query);
  });

function place(latitude?: string, longitude?: string) {
  const found = { latitude: Number(latitude), longitude: Number(longitude) };
  if (!Number.isFinite(found.latitude + found.longitude)) throw refusal(400, 'no position');
  return found;
}

/** Stands in for the map service. Its X is the longitude. */
export const tmapRoutes = [
  opened('/api/tmap/pois', ({ searchKeyword = '', page = '1' }) => lookups().placesNamed(searchKeyword, Number(page))),
  opened('/api/tmap/routes', ({ startX, startY, endX, endY }) =>
    lookups().routeBetween(place(startY, startX), place(endY, endX)),
  ),
  opened('/api/tmap/geo/reversegeocoding', ({ lat, lon }) => ({ addressInfo: lookups().addressInfo(place(lat, lon)) })),
];
