import type { FilterChip, FilterType, NearbyServiceFilterItem } from './filterTable';

/** The filters in force, each with its chosen options in their order. A switch that is on has an empty list. */
export type Filters = Partial<Record<FilterType, readonly NearbyServiceFilterItem[]>>;

/** The list with the option added or, if it was there, removed. */
export function toggled(chosen: readonly NearbyServiceFilterItem[], option: NearbyServiceFilterItem) {
  const others = chosen.filter(({ value }) => value !== option.value);
  if (others.length < chosen.length) return others;
  return [...others, option].sort((one, other) => one.index - other.index);
}

/** The text of a chip: "브랜드" or, with three chosen options, "GS칼텍스 외 2". */
export function chipTitle({ type, title }: FilterChip, filters: Filters) {
  const [first, ...others] = filters[type] ?? [];
  if (!first) return title;
  return others.length > 0 ? `${first.displayTitle} 외 ${others.length}` : first.displayTitle;
}
