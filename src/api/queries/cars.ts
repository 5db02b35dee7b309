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

const { cars: keys } = queryKeyRegistry;
/** An id from a link is a text. A missing id may be undefined or 0. */
const hasId = (id?: Id) => !!Number(id);

export const carQuery = {
  getBrandList: () => queryOptions({ queryKey: [keys.getBrandList], queryFn: carApi.getBrandList }),
  getBrandDetail: (params: Brand) =>
    queryOptions({
      queryKey: [keys.getBrandDetail, params],
      queryFn: () => carApi.getBrandDetail(params),
      enabled: hasId(params.id),
    }),
  getBrandCategoryList: (params: { brandId?: Id }) =>
    queryOptions({
      queryKey: [keys.getBrandCategoryList, params],
      queryFn: () => carApi.getBrandCategoryList(params),
    }),
  /** For `usePages`. */
  getBrandModelListInfinite: ({ sort, ...filter }: Omit<BrandModelParams, 'page'>) => ({
    queryKey: [keys.getBrandModelListInfinite, filter],
    order: sort,
    // `usePages` counts from 0. For the first page the server expects no number.
    load: (page: number) => carApi.getBrandModelList({ ...filter, sort, page: page || undefined }),
    enabled: hasId(filter.brandId) && !!sort,
  }),
  getModelDetail: (params: Model) =>
    queryOptions({
      queryKey: [keys.getModelDetail, params],
      queryFn: () => carApi.getModelDetail(params),
      enabled: hasId(params.modelId),
    }),
  getGradeList: (params: Model) =>
    queryOptions({
      queryKey: [keys.getGradeList, params],
      queryFn: () => carApi.getGradeList(params),
      enabled: hasId(params.modelId),
    }),
  getGradeDetail: (params: Grade) =>
    queryOptions({
      queryKey: [keys.getGradeDetail, params],
      queryFn: () => carApi.getGradeDetail(params),
      enabled: hasId(params.gradeId),
    }),
  getGradeDefaultOptionList: (params: Grade) =>
    queryOptions({
      queryKey: [keys.getGradeDefaultOptionList, params],
      queryFn: () => carApi.getGradeDefaultOptionList(params),
      enabled: hasId(params.gradeId),
    }),
  getGradeSelectOptionList: (params: Grade) =>
    queryOptions({
      queryKey: [keys.getGradeSelectOptionList, params],
      queryFn: () => carApi.getGradeSelectOptionList(params),
      enabled: hasId(params.gradeId),
    }),
  getGradeColorList: (params: Grade & { position?: number }) =>
    queryOptions({
      queryKey: [keys.getGradeColorList, params],
      queryFn: () => carApi.getGradeColorList(params),
      enabled: hasId(params.gradeId),
    }),
  getModelCategory: (params: Model) =>
    queryOptions({
      queryKey: [keys.getModelCategory, params],
      queryFn: () => carApi.getModelCategory(params),
      enabled: hasId(params.modelId),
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
