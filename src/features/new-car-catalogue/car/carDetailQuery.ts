import { findCachedRow } from '@/api/pages';
import { carQuery } from '@/api/queries/cars';
import type { CarBrand, CarEntry, CarGrade, CarModel } from '@/api/queries/cars.types';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { Id } from '@/api/rest/newCar.types';
import type { Curation } from '../curation/curationApi';

const { analytical, bookmark, cars, curation, recommendCar } = queryKeyRegistry;

/** All cached replies whose query key begins with `keyName`; lists are flattened to their rows. */
const cachedRows = <Row>(keyName: string) =>
  queryClient.getQueriesData<Row | Row[]>({ queryKey: [keyName] }).flatMap(([, data]) => data ?? []);

type ListedCar = Pick<CarEntry, 'brand' | 'model' | 'grade'>;

/** The cars in all cached lists. */
const listedCars = (): ListedCar[] => [
  ...[analytical.getMonthlyBestList, recommendCar.getRecommendList, bookmark.getBookmarkList].flatMap(
    cachedRows<ListedCar>,
  ),
  ...cachedRows<Curation>(curation.getCurationDetail).flatMap(({ cars: curatedCars }) => curatedCars),
];

const hasId =
  (id: Id) =>
  <Record extends { id: number }>(record?: Record | null) =>
    record?.id === Number(id);

/** Some records of a car lack its brand. Another car of the model may have it. */
export const brandIdOf = (modelId: Id) =>
  listedCars().find(({ brand, model }) => brand && hasId(modelId)(model))?.brand?.id ?? 0;

/** Queries for a brand, model or grade. Until the record has loaded, its data in cached lists stand in for it. */
export const carDetailQuery = {
  getBrandDetail: (id: Id) => ({
    ...carQuery.getBrandDetail({ id }),
    placeholderData: () => {
      const brand =
        cachedRows<CarBrand>(cars.getBrandList).find(hasId(id)) ??
        listedCars().find((car) => hasId(id)(car.brand))?.brand;
      const missingFields = { description: '', imgPath: '', logoImgPath: '', isDomestic: false };
      return brand ? { ...missingFields, id: brand.id, name: brand.name } : undefined;
    },
  }),
  getModelDetail: (modelId: Id) => ({
    ...carQuery.getModelDetail({ modelId }),
    placeholderData: () => {
      const listedModel = findCachedRow<CarModel>([cars.getBrandModelListInfinite], hasId(modelId));
      if (listedModel) return listedModel;
      const model = listedCars().find((car) => hasId(modelId)(car.model))?.model;
      return model && { minPrice: 0, category: '', fuelTypes: [], ...model };
    },
  }),
  getGradeDetail: (gradeId: Id) => ({
    ...carQuery.getGradeDetail({ gradeId }),
    placeholderData: () => {
      const listedGrade = cachedRows<CarGrade>(cars.getGradeList).find(hasId(gradeId));
      const grade = listedGrade ?? listedCars().find((car) => hasId(gradeId)(car.grade))?.grade;
      return grade && { grade: { year: 0, fuelType: null, ...grade }, spec: {} };
    },
  }),
};
