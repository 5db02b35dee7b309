import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '@/api/clients';
import { carEntry } from '@/api/queries/cars.types';
import { queryKeyRegistry } from '@/api/queryKeys';
import { list, listOrNull, number, optional, type Reply, text, title } from '@/api/rest/shapes';
import { readBody } from '@/api/rest/wire';

/** A magazine article; its page takes the same `id`. */
const brandContentsItem = { id: number, category: optional(title), thumbnail: optional(text), title };
export type BrandContentsItem = Reply<typeof brandContentsItem>;
type ArticleParams = { brandId: number; type: 'magazine'; size: number };

const analyticalApi = {
  /** The best-selling car comes first. */
  getMonthlyBestList: (params: { brandId: number }) =>
    readBody(kavrinUrl.get('/analytical-car/monthly-best', { params }), list(carEntry)),
};

const contentsApi = {
  getContentsList: (params: ArticleParams) =>
    readBody(kavrinUrl.get('/contents', { params }), { data: listOrNull(brandContentsItem) }),
};

const { analytical, brandContents } = queryKeyRegistry;

export const analyticalQuery = {
  getMonthlyBestList: (params: { brandId: number }) =>
    queryOptions({
      queryKey: [analytical.getMonthlyBestList, params],
      queryFn: () => analyticalApi.getMonthlyBestList(params),
      enabled: !!params.brandId,
    }),
};

export const contentsQuery = {
  getContentsList: (params: ArticleParams) =>
    queryOptions({
      queryKey: [brandContents.getContentsList, params],
      queryFn: () => contentsApi.getContentsList(params),
    }),
};
