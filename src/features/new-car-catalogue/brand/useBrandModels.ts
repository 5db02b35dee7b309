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
  const list = usePages({
    ...carQuery.getBrandModelListInfinite({
      brandId,
      categoryId: category.id === DEFAULT_FILTER.id ? undefined : Number(category.id),
      sort: sort.id,
    }),
    // All rows are drawn with each change: not also when the request for a further page begins.
    notifyOnChangeProps: ['data', 'isPlaceholderData', 'isLoadingError', 'isFetchNextPageError', 'hasNextPage'],
  });
  const { listKey, hasNextPage, isFetchNextPageError, fetchNextPage } = list;
  const shouldLoadMore = hasNextPage && !isFetchNextPageError;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the pages of another category or order are loaded anew
  useEffect(() => {
    let isWanted = shouldLoadMore;
    const loadMore = async () => {
      while (isWanted) {
        // If the list is just loading again, this only waits for it.
        const result = await fetchNextPage({ cancelRefetch: false });
        isWanted &&= result.hasNextPage && !result.isFetchNextPageError;
      }
    };
    void loadMore();
    return () => {
      isWanted = false;
    };
  }, [listKey, shouldLoadMore, fetchNextPage]);
  return list;
}
