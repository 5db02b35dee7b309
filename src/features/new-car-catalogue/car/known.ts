import { listedRow } from '@/api/pages';
import { carQuery } from '@/api/queries/cars';
import type { CarBrand, CarEntry, CarGrade, CarModel } from '@/api/queries/newCar.types';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { Id } from '@/api/rest/newCar.types';
import type { Curation } from '../curation/curationApi';

const { analytical, bookmark, cars, curation, recommendCar } = queryKeyRegistry;

/** All cached replies whose query key begins with the name; lists are flattened to their rows. */
const kept = <Row>(name: string) =>
  queryClient.getQueriesData<Row | Row[]>({ queryKey: [name] }).flatMap(([, data]) => data ?? []);

/** Cars that cached lists hold. */
const shown = (): CarEntry[] => [
  ...[analytical.getMonthlyBestList, recommendCar.getRecommendList, bookmark.getBookmarkList].flatMap(kept<CarEntry>),
  ...kept<Curation>(curation.getCurationDetail).flatMap(({ cars: listed }) => listed.map((car) => ({ ...car, id: 0 }))),
];

const isIt =
  (id: Id) =>
  <Record extends { id: number }>(record?: Record | null) =>
    record?.id === Number(id);

/**
 * Queries for the pages of a brand, model or grade. What earlier lists know of the record stands until it has loaded.
 */
export const knownCarQuery = {
  getBrandDetail: (id: Id) => ({
    ...carQuery.getBrandDetail({ id }),
    placeholderData: () => {
      const brand =
        kept<CarBrand>(cars.getBrandList).find(isIt(id)) ?? shown().find((car) => isIt(id)(car.brand))?.brand;
      const untold = { description: '', imgPath: '', logoImgPath: '', isDomestic: false };
      return brand ? { ...untold, id: brand.id, name: brand.name } : undefined;
    },
  }),
  getModelDetail: (modelId: Id) => ({
    ...carQuery.getModelDetail({ modelId }),
    placeholderData: () => {
      const listed = listedRow<CarModel>([cars.getBrandModelListInfinite], isIt(modelId));
      if (listed) return listed;
      const model = shown().find((car) => isIt(modelId)(car.model))?.model;
      return model && { minPrice: 0, category: '', fuelTypes: [], ...model };
    },
  }),
  getGradeDetail: (gradeId: Id) => ({
    ...carQuery.getGradeDetail({ gradeId }),
    placeholderData: () => {
      const listed = kept<CarGrade>(cars.getGradeList).find(isIt(gradeId));
      const grade = listed ?? shown().find((car) => isIt(gradeId)(car.grade))?.grade;
      return grade && { grade: { year: 0, fuelType: null, ...grade }, spec: {} };
    },
  }),
};
