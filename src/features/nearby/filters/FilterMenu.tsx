import { ScrollView } from 'react-native';
import { GAS_STATION_BRAND } from '../gasStationBrands';
import { FilterOptionRow } from './FilterOptionRow';
import { type FilterType, NEARBY_SERVICE_FILTER_SUB_FILTER_LIST, type NearbyServiceFilterItem } from './filterTable';

export type FilterMenuProps = {
  /** The ticked options. */
  selectFilterItem: readonly NearbyServiceFilterItem[];
  onPressItem: (option: NearbyServiceFilterItem) => unknown;
};

export const isOptionSelected = (options: readonly NearbyServiceFilterItem[], { value }: NearbyServiceFilterItem) =>
  options.some((option) => option.value === value);

/** The list of options of a filter whose options are always the same. */
export const FilterMenu = ({ type, selectFilterItem, onPressItem }: FilterMenuProps & { type: FilterType }) => (
  <ScrollView bounces={false} style={{ flexGrow: 0 }}>
    {NEARBY_SERVICE_FILTER_SUB_FILTER_LIST[type]?.map((option) => (
      <FilterOptionRow
        key={option.value}
        title={option.title}
        isSelected={isOptionSelected(selectFilterItem, option)}
        logoImg={type === 'brand' ? GAS_STATION_BRAND[option.value]?.icon : undefined}
        onPress={() => onPressItem(option)}
      />
    ))}
  </ScrollView>
);
