import type { FilterChip, FilterType, NearbyServiceFilterItem } from './filterTable';

/**
 * The active filters, each with its selected options in the order of the menu. A switch that is on has an empty list.
 */
export type Filters = Partial<Record<FilterType, readonly NearbyServiceFilterItem[]>>;

/** Adds the option to the list or, if it is there already, removes it. */
export function toggleOption(options: readonly NearbyServiceFilterItem[], option: NearbyServiceFilterItem) {
  const otherOptions = options.filter(({ value }) => value !== option.value);
  if (otherOptions.length < options.length) return otherOptions;
  return [...otherOptions, option].sort((a, b) => a.index - b.index);
}

/** The text of a chip: "브랜드" or, with three selected options, "GS칼텍스 외 2". */
export function chipTitle({ type, title }: FilterChip, filters: Filters) {
  const [first, ...rest] = filters[type] ?? [];
  if (!first) return title;
  return rest.length > 0 ? `${first.displayTitle} 외 ${rest.length}` : first.displayTitle;
}
