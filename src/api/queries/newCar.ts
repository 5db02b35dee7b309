import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '../clients';
import { queryKeyRegistry } from '../queryKeys';
import { boolean, list, optional } from '../rest/shapes';
import { path, readBody } from '../rest/wire';
import { type BrandModelParams, carEntry, carModel } from './newCar.types';

export const newCarBrandModelApi = {
  getBrandModelList: ({ brandId, ...params }: BrandModelParams) =>
    readBody(kavrinUrl.get(path`cars/brands/${brandId}/models`, { params }), {
      data: list(carModel),
      page: optional({ hasNext: optional(boolean) }),
    }),
};

export const newCarQuery = {
  getBrandModelList: (params: BrandModelParams) =>
    queryOptions({
      queryKey: [queryKeyRegistry.newCarQuery.getBrandModelList, params],
      queryFn: () => newCarBrandModelApi.getBrandModelList(params),
    }),
};

export const recommendCarApi = {
  getRecommendList: (params: { gradeId: number }) =>
    readBody(kavrinUrl.get('/analytical-car/recommend', { params }), list(carEntry)),
};

/** Popular cars with a similar price. */
export const recommendCarQuery = {
  getRecommendList: (params: { gradeId: number }) =>
    queryOptions({
      queryKey: [queryKeyRegistry.recommendCar.getRecommendList, params],
      queryFn: () => recommendCarApi.getRecommendList(params),
    }),
};
