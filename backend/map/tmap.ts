import { localSettings } from '@/core/settings.types';
import { httpError } from '../httpError';
import { get, type RequestContext, type Route } from '../route';

const { TMAP_API_KEY } = localSettings('');

/** Loaded with the first request, as in ../files.ts: building the map's streets takes a moment. */
const lookups = (): typeof import('./lookups') => require('./lookups');

/** A route that needs the app's key, in a header or as a parameter. */
const withKey = (path: string, createReply: (query: RequestContext['query']) => unknown): Route =>
  get(path, ({ request, query }) => {
    if ((request.headers.get('appKey') ?? query.appKey) !== TMAP_API_KEY) throw httpError(403, 'no valid appKey');
    return createReply(query);
  });

function readPosition(latitude?: string, longitude?: string) {
  const position = { latitude: Number(latitude), longitude: Number(longitude) };
  if (!Number.isFinite(position.latitude + position.longitude)) throw httpError(400, 'no position');
  return position;
}

/** Stand in for the map service, whose X is the longitude and Y the latitude. */
export const tmapRoutes = [
  withKey('/api/tmap/pois', ({ searchKeyword = '', page = '1' }) =>
    lookups().searchPlaces(searchKeyword, Number(page)),
  ),
  withKey('/api/tmap/routes', ({ startX, startY, endX, endY }) =>
    lookups().routeBetween(readPosition(startY, startX), readPosition(endY, endX)),
  ),
  withKey('/api/tmap/geo/reversegeocoding', ({ lat, lon }) => ({
    addressInfo: lookups().lookedUpAddress(readPosition(lat, lon)),
  })),
];
