import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '@/api/clients';
import { queryKeyRegistry } from '@/api/queryKeys';
import { label, list, type Reply, rows, text, textOrNumber } from '@/api/rest/shapes';
import { readBody } from '@/api/rest/wire';

/** A province or a large city. */
const sido = { id: textOrNumber, sidoName: text, sidoCode: text };
export type Sido = Reply<typeof sido>;
/** A district. `name` includes its province, `sigunguName` does not. */
const sigungu = { id: textOrNumber, sigunguName: label, name: text };
export type Sigungu = Reply<typeof sigungu>;

const locationApi = {
  getSidoList: () => readBody(kavrinUrl.get('/legal-dong/sidos'), list(sido)),
  /** None for a province without districts. The service may list such a province itself, without a district's name. */
  getSigunguList: async (params: { sidoCode: string }) => {
    const districts = await readBody(kavrinUrl.get('/legal-dong/sigungus', { params }), rows(sigungu));
    return districts.length === 1 && !districts[0]?.sigunguName ? [] : districts;
  },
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
