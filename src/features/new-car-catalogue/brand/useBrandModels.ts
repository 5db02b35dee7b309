import { useEffect } from 'react';
import { usePages } from '@/api/pages';
import { carQuery } from '@/api/queries/cars';
import { DEFAULT_FILTER } from '@/core/constants/codes';
import type { ModelListFilter } from './modelFilter';

/** A brand's models, all of them: one page after the other, for the page below shows their number. */
export function useBrandModels(brandId: number, { category, sort }: ModelListFilter) {
  const list = usePages(
    carQuery.getBrandModelListInfinite({
      brandId,
      categoryId: category.id === DEFAULT_FILTER.id ? undefined : Number(category.id),
      sort: sort.id,
    }),
  );
  const { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = list;
  const wantsMore = hasNextPage && !isFetching && !isFetchNextPageError;
  useEffect(() => {
    if (wantsMore) void fetchNextPage();
  }, [wantsMore, fetchNextPage]);
  return list;
}
