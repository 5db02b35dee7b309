import { useState } from 'react';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import type { Filters } from './filters';
import type { FilterType, NearbyServiceFilterItem } from './filterTable';

const NO_FILTERS: Filters = {};

/** The filters of the category on the screen. They are removed when the user changes the category. */
export function useServiceFilters(category: NearbyServiceCategory) {
  const [state, setState] = useState({ category, filters: NO_FILTERS });
  const isNewCategory = state.category !== category;
  // If the old filters were only ignored, they would come back with their category.
  if (isNewCategory) setState({ category, filters: NO_FILTERS });
  const filters = isNewCategory ? NO_FILTERS : state.filters;
  const setFilter = (type: FilterType, options?: readonly NearbyServiceFilterItem[]) =>
    setState({ category, filters: { ...filters, [type]: options } });

  return {
    filters,
    apply: (type: FilterType, options: readonly NearbyServiceFilterItem[]) =>
      setFilter(type, options.length > 0 ? options : undefined),
    /** A switch that is on has an empty list of options. */
    toggleSwitch: (type: FilterType) => setFilter(type, filters[type] ? undefined : []),
  };
}

export type FilterState = ReturnType<typeof useServiceFilters>;
