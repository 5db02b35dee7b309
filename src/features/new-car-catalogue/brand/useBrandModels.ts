import { useEffect } from 'react';
import { usePages } from '@/api/pages';
import { carQuery } from '@/api/queries/cars';
import { DEFAULT_FILTER } from '@/core/constants/codes';
import type { ModelListFilter } from './modelFilter';

/**
 * All models of a brand. The pages load one after the other without scrolling, because the screen shows the number of
 * models.
 */
export function useBrandModels(brandId: number, { category, sort }: ModelListFilter) {
  const list = usePages(
    carQuery.getBrandModelListInfinite({
      brandId,
      categoryId: category.id === DEFAULT_FILTER.id ? undefined : Number(category.id),
      sort: sort.id,
    }),
  );
  const { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = list;
  const shouldLoadMore = hasNextPage && !isFetching && !isFetchNextPageError;
  useEffect(() => {
    if (shouldLoadMore) void fetchNextPage();
  }, [shouldLoadMore, fetchNextPage]);
  return list;
}
