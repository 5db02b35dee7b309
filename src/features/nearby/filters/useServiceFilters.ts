import { useState } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { Filters } from './filters';
import type { FilterType, NearbyServiceFilterItem } from './filterTable';

const NONE: Filters = {};

/** The filters of the shown category. Another category starts without filters. */
export function useServiceFilters(category: NearbyServiceCategory) {
  const [held, setHeld] = useState({ category, filters: NONE });
  const isNew = held.category !== category;
  // The old filters are deleted: if they were only hidden, they would return with their category.
  if (isNew) setHeld({ category, filters: NONE });
  const filters = isNew ? NONE : held.filters;
  const put = (type: FilterType, chosen?: readonly NearbyServiceFilterItem[]) =>
    setHeld({ category, filters: { ...filters, [type]: chosen } });

  return {
    filters,
    apply: (type: FilterType, chosen: readonly NearbyServiceFilterItem[]) =>
      put(type, chosen.length > 0 ? chosen : undefined),
    flip: (type: FilterType) => put(type, filters[type] ? undefined : []),
  };
}

export type Filtering = ReturnType<typeof useServiceFilters>;
