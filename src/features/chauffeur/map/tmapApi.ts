import { useQuery } from '@tanstack/react-query';
import { tmapBaseApi } from '@/api/clients';
import { usePages } from '@/api/pages';
import { queryKeyRegistry } from '@/api/queryKeys';
import { body, list, record } from '@/api/rest/wire';

const { TMAP_ROUTE_DATA, TMAP_SEARCH_POI_ADDRESS } = queryKeyRegistry;

export type TmapPoi = {
  id: string;
  name: string;
  /** The first counts; some places have none. Degrees come as text. */
  newAddressList?: { newAddress?: { centerLat: string; centerLon: string; fullAddressRoad: string }[] };
};
type PoiPage = { searchPoiInfo?: { pois?: { poi?: TmapPoi[] } } };
const poiPage = record<PoiPage>();
/** Nothing found is told by an empty body, or by one without the places. */
const found = (value: unknown) => (value === '' ? undefined : poiPage(value));
/** X is the longitude. */
type RouteEnds = { startX: number; startY: number; endX: number; endY: number };
type RouteFeature = { properties?: { totalTime?: number } };

const tmapApi = {
  searchPoiAddress: (asked: { searchKeyword: string; page: number }) => {
    const params = { version: 1, searchType: 'all', searchtypCd: 'A', ...asked };
    return body(tmapBaseApi.get('/pois', { params }), found);
  },
  getRouteData: (ends: RouteEnds) =>
    body(tmapBaseApi.get('/routes', { params: { version: 1, trafficInfo: 'Y', ...ends } }), {
      features: list<RouteFeature>(),
    }),
};

/** Places by what is typed; each text is kept. */
export const useTmapSearchPoiAddress = ({ searchKeyword }: { searchKeyword: string }) =>
  usePages<TmapPoi>({
    queryKey: [TMAP_SEARCH_POI_ADDRESS, { searchKeyword }],
    load: async (page) => {
      const reply = await tmapApi.searchPoiAddress({ searchKeyword, page });
      return { payload: reply?.searchPoiInfo?.pois?.poi ?? [] };
    },
    firstPage: 1,
    enabled: searchKeyword !== '',
  });

const isSameEnd = (one: unknown, other: RouteEnds) => {
  const { endX, endY } = (one ?? {}) as Partial<RouteEnds>;
  return endX === other.endX && endY === other.endY;
};

/** Seconds of driving with the traffic of now. On the way to one place the last figure stands until the next one. */
export const useTmapRouteData = (ends: RouteEnds) =>
  useQuery({
    queryKey: [TMAP_ROUTE_DATA, ends],
    queryFn: () => tmapApi.getRouteData(ends),
    placeholderData: (before, query) => (isSameEnd(query?.queryKey[1], ends) ? before : undefined),
    select: ({ features }) => features[0]?.properties?.totalTime,
  });
