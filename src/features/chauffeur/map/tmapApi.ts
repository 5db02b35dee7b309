import { useQuery } from '@tanstack/react-query';
import { tmapBaseApi } from '@/api/clients';
import { usePages } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import { label, list, nullable, number, optional, type Reply, rows, text } from '@/api/rest/shapes';
import { readBody } from '@/api/rest/wire';

const { TMAP_ROUTE_DATA, TMAP_SEARCH_POI_ADDRESS } = queryKeyRegistry;

const address = { centerLat: number, centerLon: number, fullAddressRoad: label };
const poi = {
  id: text,
  name: label,
  /** Only the first address is used; some places have none. */
  newAddressList: optional({ newAddress: optional(list(address)) }),
};
export type TmapPoi = Reply<typeof poi>;
/** If nothing is found, the server sends an empty body, or one without places. */
const poiPage = nullable({ searchPoiInfo: nullable({ pois: nullable({ poi: rows(poi) }) }) });
/** Start and end of a route. X is the longitude, Y the latitude. */
type RouteEnds = { startX: number; startY: number; endX: number; endY: number };
const routeFeature = { properties: optional({ totalTime: optional(number) }) };

const tmapApi = {
  searchPoiAddress: (query: { searchKeyword: string; page: number }, signal: AbortSignal) => {
    // "searchtypCd" is the map service's own spelling.
    const params = { version: 1, searchType: 'all', searchtypCd: 'A', ...query };
    return readBody(tmapBaseApi.get('/pois', { params, signal }), poiPage);
  },
  getRouteData: (ends: RouteEnds) =>
    readBody(tmapBaseApi.get('/routes', { params: { version: 1, trafficInfo: 'Y', ...ends } }), {
      features: list(routeFeature),
    }),
};

/** The places that match the typed text. */
export const useTmapSearchPoiAddress = ({ searchKeyword }: { searchKeyword: string }) =>
  usePages<TmapPoi>({
    queryKey: [TMAP_SEARCH_POI_ADDRESS, { searchKeyword }],
    load: async (page, signal) => {
      // `signal` cancels the search when the text changes: on a slow connection, its answer would delay the next one.
      const reply = await tmapApi.searchPoiAddress({ searchKeyword, page }, signal);
      return { payload: reply?.searchPoiInfo?.pois?.poi ?? [] };
    },
    firstPage: 1,
    enabled: searchKeyword !== '',
  });

/** `previousEnds`: from the key of the previous query. */
const hasSameEnd = (previousEnds: unknown, ends: RouteEnds) => {
  const { endX, endY } = (previousEnds ?? {}) as Partial<RouteEnds>;
  return endX === ends.endX && endY === ends.endY;
};

/** The driving time in seconds in present traffic. While it loads for a new start, the time from the last start stays. */
export const useTmapRouteData = (ends: RouteEnds) =>
  useQuery({
    queryKey: [TMAP_ROUTE_DATA, ends],
    queryFn: () => tmapApi.getRouteData(ends),
    placeholderData: (previousData, query) => (hasSameEnd(query?.queryKey[1], ends) ? previousData : undefined),
    select: ({ features }) => features[0]?.properties?.totalTime,
  });
