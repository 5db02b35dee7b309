import { usePages } from '@/api/pages';
import { carQuery } from '@/api/queries/cars';
import { DEFAULT_FILTER } from '@/core/constants/codes';
import type { ModelListFilter } from './modelFilter';

/** All models of a brand: the screen shows their number. */
export const useBrandModels = (brandId: number, { category, sort }: ModelListFilter) =>
  usePages({
    ...carQuery.getBrandModelListInfinite({
      brandId,
      categoryId: category.id === DEFAULT_FILTER.id ? undefined : Number(category.id),
      sort: sort.id,
    }),
    loadsAll: true,
  });
