import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '@/api/clients';
import { queryKeyRegistry } from '@/api/queryKeys';
import { body, list } from '@/api/rest/wire';

/** A province or a large city, and its districts. */
export type Sido = { id: number; sidoName: string; sidoCode: string };
/** `name` stands by itself; `sigunguName` below its province. */
export type Sigungu = { id: number; sigunguName: string; name: string };

const locationApi = {
  getSidoList: () => body(kavrinUrl.get('/legal-dong/sidos'), list<Sido>()),
  /** None for a province that is not divided. */
  getSigunguList: (params: { sidoCode: string }) =>
    body(kavrinUrl.get('/legal-dong/sigungus', { params }), list<Sigungu>()),
};

const { location: locationQueryKeys } = queryKeyRegistry;

export const locationQueryOption = {
  getSidoList: () => queryOptions({ queryKey: [locationQueryKeys.getSidoList], queryFn: locationApi.getSidoList }),
  getSigunguList: (params: { sidoCode: string }) =>
    queryOptions({
      queryKey: [locationQueryKeys.getSigunguList, params],
      queryFn: () => locationApi.getSigunguList(params),
    }),
};

export type AcceptanceRegion = { sido: Sido; sigungu?: Sigungu };

export const regionName = ({ sido, sigungu }: AcceptanceRegion) => sigungu?.name ?? sido.sidoName;
