import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl, platformBaseUrl } from '../clients';
import { queryKeyRegistry } from '../queryKeys';
import type { Id } from '../rest/newCar.types';
import { boolean, list, listOrNull, optional, text } from '../rest/shapes';
import { path, readBody } from '../rest/wire';
import {
  type BrandModelParams,
  carBrand,
  carBrandDetail,
  carCategory,
  carColor,
  carDefaultOption,
  carEntry,
  carGrade,
  carGradeSpec,
  carModel,
  carSelectOption,
} from './cars.types';

type Brand = { id?: Id };
type Model = { modelId?: Id };
type Grade = { gradeId?: Id };

export const newCarBrandModelApi = {
  getBrandModelList: ({ brandId, ...params }: BrandModelParams) =>
    readBody(kavrinUrl.get(path`cars/brands/${brandId}/models`, { params }), {
      data: listOrNull(carModel),
      page: optional({ hasNext: optional(boolean) }),
    }),
};

/** The catalogue of new cars, the same for all users. */
export const carApi = {
  getBrandList: () => readBody(kavrinUrl.get('/cars/brands'), list(carBrand)),
  getBrandDetail: ({ id }: Brand) => readBody(kavrinUrl.get(path`/cars/brands/${id}`), carBrandDetail),
  getBrandCategoryList: (params: { brandId?: Id }) =>
    readBody(kavrinUrl.get('/cars/categories', { params }), list(carCategory)),
  ...newCarBrandModelApi,
  getModelDetail: ({ modelId }: Model) => readBody(kavrinUrl.get(path`/cars/models/${modelId}`), carModel),
  getGradeList: ({ modelId }: Model) => readBody(kavrinUrl.get(path`/cars/models/${modelId}/grades`), list(carGrade)),
  getGradeDetail: ({ gradeId }: Grade) => readBody(kavrinUrl.get(path`/cars/grades/${gradeId}`), carGradeSpec),
  getGradeDefaultOptionList: ({ gradeId }: Grade) =>
    readBody(kavrinUrl.get(path`/cars/grades/${gradeId}/default-options`), list(carDefaultOption)),
  getGradeSelectOptionList: ({ gradeId }: Grade) =>
    readBody(kavrinUrl.get(path`/cars/grades/${gradeId}/select-options`), list(carSelectOption)),
  getGradeColorList: ({ gradeId, ...params }: Grade & { position?: number }) =>
    readBody(kavrinUrl.get(path`/cars/grades/${gradeId}/colors`, { params }), list(carColor)),
  getModelCategory: ({ modelId }: Model) =>
    readBody(platformBaseUrl.get(path`/v2/car/categories/${modelId}`), {
      payload: { categoryName: text },
    }),
};

export const recommendCarApi = {
  getRecommendList: (params: { gradeId: number }) =>
    readBody(kavrinUrl.get('/analytical-car/recommend', { params }), list(carEntry)),
};

/** An id from a link is a text. A missing id may be undefined or 0. */
const hasId = (id?: Id) => !!Number(id);
/** Makes the query of a call; its parameters belong to the key. `idOf`: the id that the call cannot do without. */
const queryFor =
  <Params, Data>(name: string, load: (params: Params) => Promise<Data>, idOf?: (params: Params) => Id | undefined) =>
  (params: Params) =>
    queryOptions({
      queryKey: [name, params],
      queryFn: () => load(params),
      enabled: !idOf || hasId(idOf(params)),
    });

const { cars: keys, newCarQuery: newCarKeys, recommendCar } = queryKeyRegistry;
const modelIdOf = ({ modelId }: Model) => modelId;
const gradeIdOf = ({ gradeId }: Grade) => gradeId;

export const carQuery = {
  getBrandList: () => queryOptions({ queryKey: [keys.getBrandList], queryFn: carApi.getBrandList }),
  getBrandDetail: queryFor(keys.getBrandDetail, carApi.getBrandDetail, ({ id }) => id),
  getBrandCategoryList: queryFor(keys.getBrandCategoryList, carApi.getBrandCategoryList),
  /** For `usePages`. */
  getBrandModelListInfinite: ({ sort, ...filter }: Omit<BrandModelParams, 'page'>) => ({
    queryKey: [keys.getBrandModelListInfinite, filter],
    order: sort,
    // `usePages` counts from 0. For the first page the server expects no number.
    load: (page: number) => carApi.getBrandModelList({ ...filter, sort, page: page || undefined }),
    enabled: hasId(filter.brandId) && !!sort,
  }),
  getModelDetail: queryFor(keys.getModelDetail, carApi.getModelDetail, modelIdOf),
  getGradeList: queryFor(keys.getGradeList, carApi.getGradeList, modelIdOf),
  getGradeDetail: queryFor(keys.getGradeDetail, carApi.getGradeDetail, gradeIdOf),
  getGradeDefaultOptionList: queryFor(keys.getGradeDefaultOptionList, carApi.getGradeDefaultOptionList, gradeIdOf),
  getGradeSelectOptionList: queryFor(keys.getGradeSelectOptionList, carApi.getGradeSelectOptionList, gradeIdOf),
  getGradeColorList: queryFor(keys.getGradeColorList, carApi.getGradeColorList, gradeIdOf),
  getModelCategory: queryFor(keys.getModelCategory, carApi.getModelCategory, modelIdOf),
};
export const newCarQuery = {
  getBrandModelList: queryFor(newCarKeys.getBrandModelList, newCarBrandModelApi.getBrandModelList),
};
/** Popular cars with a similar price. */
export const recommendCarQuery = {
  getRecommendList: queryFor(recommendCar.getRecommendList, recommendCarApi.getRecommendList),
};
