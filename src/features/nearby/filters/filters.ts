import type { FilterChip, FilterType, NearbyServiceFilterItem } from './filterTable';

/** What is in force, by filter: the chosen options in their order; a switch that is on has none. */
export type Filters = Partial<Record<FilterType, readonly NearbyServiceFilterItem[]>>;

/** Takes an option in or out. */
export function toggled(chosen: readonly NearbyServiceFilterItem[], option: NearbyServiceFilterItem) {
  const others = chosen.filter(({ value }) => value !== option.value);
  if (others.length < chosen.length) return others;
  return [...others, option].sort((one, other) => one.index - other.index);
}

/** "GS칼텍스 외 2" */
export function chipTitle({ type, title }: FilterChip, filters: Filters) {
  const [first, ...others] = filters[type] ?? [];
  if (!first) return title;
  return others.length > 0 ? `${first.displayTitle} 외 ${others.length}` : first.displayTitle;
}
