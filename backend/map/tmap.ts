import { localSettings } from '@/core/settings.types';
import { httpError } from '../httpError';
import { get, type RequestContext, type Route } from '../route';

const { TMAP_API_KEY } = localSettings('');

/** Loaded with the first request, as in ../files.ts: building the map's streets takes a moment. */
const lookups = (): typeof import('./lookups') => require('./lookups');

/** A route that needs the app's key, in a header or as a parameter. */
const withKey = (path: string, answer: (query: RequestContext['query']) => unknown): Route =>
  get(path, ({ request, query }) => {
    if ((request.headers.get('appKey') ?? query.appKey) !== TMAP_API_KEY) throw httpError(403, 'no valid appKey');
    return answer(query);
  });

function place(latitude?: string, longitude?: string) {
  const found = { latitude: Number(latitude), longitude: Number(longitude) };
  if (!Number.isFinite(found.latitude + found.longitude)) throw httpError(400, 'no position');
  return found;
}

/** Stands in for the map service. Its X is the longitude. */
export const tmapRoutes = [
  withKey('/api/tmap/pois', ({ searchKeyword = '', page = '1' }) => lookups().placesNamed(searchKeyword, Number(page))),
  withKey('/api/tmap/routes', ({ startX, startY, endX, endY }) =>
    lookups().routeBetween(place(startY, startX), place(endY, endX)),
  ),
  withKey('/api/tmap/geo/reversegeocoding', ({ lat, lon }) => ({
    addressInfo: lookups().addressInfo(place(lat, lon)),
  })),
];
