import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '@/api/clients';
import { queryKeyRegistry } from '@/api/queryKeys';
import { list, readBody } from '@/api/rest/wire';

/** A province or a large city. */
export type Sido = { id: number; sidoName: string; sidoCode: string };
/** A district. `name` includes its province, `sigunguName` does not. */
export type Sigungu = { id: number; sigunguName: string; name: string };

const locationApi = {
  getSidoList: () => readBody(kavrinUrl.get('/legal-dong/sidos'), list<Sido>()),
  /** Empty for a province without districts. */
  getSigunguList: (params: { sidoCode: string }) =>
    readBody(kavrinUrl.get('/legal-dong/sigungus', { params }), list<Sigungu>()),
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

/** 인수지역: where the buyer takes over the car. */
export type AcceptanceRegion = { sido: Sido; sigungu?: Sigungu };

export const regionName = ({ sido, sigungu }: AcceptanceRegion) => sigungu?.name ?? sido.sidoName;
