import { useQuery } from '@tanstack/react-query';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { newCar } from '@/api/rest/newCar';
import type { NewCarGrade } from '@/api/rest/newCar.types';

type Params = {
  brandId?: number;
  modelId?: number;
  gradeId?: number;
  carCategory?: string;
};

const FUELS = ['휘발유', '경유', '전기', '하이브리드', 'LPG'] as const;

const groupByFuel = (grades: NewCarGrade[]) =>
  FUELS.map((title) => ({ title, data: grades.filter(({ fuel_type }) => fuel_type === title) })).filter(
    ({ data }) => data.length > 0,
  );

/**
 * The lists from which the user chooses in the steps. Each list loads as soon as the id that it needs is passed, so the
 * colour step already loads the options.
 */
export function useNewCarList(params: Params = {}) {
  const { brandId = 0, modelId = 0, gradeId = 0, carCategory } = params;
  const gradeParams = { grade_id: gradeId };
  return {
    newCarBrandList: useQuery({
      queryKey: [keys.NEW_CAR_BRAND_LIST],
      queryFn: newCar.getNewCarBrandList,
    }),
    newCarModelList: useQuery({
      queryKey: [keys.NEW_CAR_MODEL_LIST, brandId, carCategory],
      queryFn: () => newCar.getNewCarModelList({ brand_id: brandId, car_category: carCategory }),
      enabled: brandId !== 0,
    }),
    newCarGradeList: useQuery({
      queryKey: [keys.NEW_CAR_GRADE_LIST, modelId],
      queryFn: () => newCar.getNewCarGradeList({ model_id: modelId }),
      enabled: modelId !== 0,
      select: groupByFuel,
    }),
    newCarGradeDetail: useQuery({
      queryKey: [keys.NEW_CAR_GRADE_DETAIL, gradeId],
      queryFn: () => newCar.getNewCarGradeDetail(gradeParams),
      enabled: gradeId !== 0,
    }),
    newCarColorList: useQuery({
      queryKey: [keys.NEW_CAR_COLOR_LIST, gradeId],
      queryFn: () => newCar.getNewCarColorList(gradeParams),
      enabled: gradeId !== 0,
      // Only the exterior colours.
      select: ({ payload }) => payload.filter(({ color_position }) => color_position === '1'),
    }),
    newCarOptionList: useQuery({
      queryKey: [keys.NEW_CAR_OPTION_LIST, gradeId],
      queryFn: () => newCar.getNewCarOptionList(gradeParams),
      enabled: gradeId !== 0,
      select: ({ payload }) => payload,
    }),
    newCarOptionCount: useQuery({
      queryKey: [keys.NEW_CAR_OPTION_COUNT, gradeId],
      queryFn: () => newCar.getNewCarOptionCount(gradeParams),
      enabled: gradeId !== 0,
      select: ({ payload }) => payload,
    }),
  };
}
