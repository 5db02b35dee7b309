import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '@/api/clients';
import { queryKeyRegistry } from '@/api/queryKeys';
import { body } from '@/api/rest/wire';

/** A province or a large city, and its districts. */
export type Sido = { id: number; sidoName: string; sidoCode: string };
/** `name` stands by itself; `sigunguName` below its province. */
export type Sigungu = { id: number; sigunguName: string; name: string };

const locationApi = {
  getSidoList: () => body<Sido[]>(kavrinUrl.get('/legal-dong/sidos')),
  /** None for a province that is not divided. */
  getSigunguList: (params: { sidoCode: string }) => body<Sigungu[]>(kavrinUrl.get('/legal-dong/sigungus', { params })),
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
