import { usePages } from '@/api/pages';
import { carQuery } from '@/api/queries/cars';
import { DEFAULT_FILTER } from '@/core/constants/codes';
import type { ModelListFilter } from './modelFilter';

/** All models of a brand: the screen shows their number. One that comes with two pages counts once. */
export function useBrandModels(brandId: number, { category, sort }: ModelListFilter) {
  const models = usePages({
    ...carQuery.getBrandModelListInfinite({
      brandId,
      categoryId: category.id === DEFAULT_FILTER.id ? undefined : Number(category.id),
      sort: sort.id,
    }),
    loadsAll: true,
  });
  const rows = models.rows && [...new Map(models.rows.map((model) => [model.id, model])).values()];
  return { ...models, data: rows, rows };
}
