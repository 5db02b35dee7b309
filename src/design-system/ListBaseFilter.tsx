import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { FilterOption } from './FilterItem';
import { FilterRow } from './FilterRow';
import type { TextWeight } from './KVText';
import { useKVTheme } from './theme';

type ListBaseFilterProps<Option extends FilterOption> = {
  items: readonly Option[];
  selectedId?: FilterOption['id'];
  onItemPress: (item: Option) => unknown;
  selectedItemWeight?: TextWeight;
  filterItemStyle?: StyleProp<ViewStyle>;
  selectedItemStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** The style of the scrolling row. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** A row of chips that filter a list. */
export function ListBaseFilter<Option extends FilterOption>(props: ListBaseFilterProps<Option>) {
  const { filterItemStyle, wrapperStyle, containerStyle, ...row } = props;
  const { white } = useKVTheme();
  return (
    <View style={[{ backgroundColor: white }, wrapperStyle]}>
      <FilterRow {...row} type="borderless" itemStyle={filterItemStyle} style={containerStyle} />
    </View>
  );
}
