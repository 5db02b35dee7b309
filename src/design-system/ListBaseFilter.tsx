import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { FilterItem, type FilterOption } from './FilterItem';
import type { TextWeight } from './KVText';
import { KVStyles } from './scaling';
import { useKVTheme } from './theme';

export type ListBaseFilterProps<Option extends FilterOption> = {
  items: readonly Option[];
  selectedId?: FilterOption['id'];
  onItemPress: (item: Option) => unknown;
  selectedItemWeight?: TextWeight;
  filterItemStyle?: StyleProp<ViewStyle>;
  selectedItemStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** Of the scrolling row. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** A row of chips to narrow a list with. */
export function ListBaseFilter<Option extends FilterOption>(props: ListBaseFilterProps<Option>) {
  const { items, selectedId, onItemPress, selectedItemWeight, filterItemStyle, selectedItemStyle } = props;
  const { wrapperStyle, containerStyle } = props;
  const { white } = useKVTheme();
  const { basePadding, adjustScale } = KVStyles();
  return (
    <View style={[{ backgroundColor: white }, wrapperStyle]}>
      <ScrollView
        horizontal
        alwaysBounceHorizontal={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={containerStyle}
        contentContainerStyle={{ paddingLeft: basePadding, paddingRight: adjustScale(12) }}
      >
        {items.map((item) => (
          <FilterItem
            key={item.id}
            item={item}
            type="borderless"
            selected={item.id === selectedId}
            selectedItemWeight={selectedItemWeight}
            itemStyle={filterItemStyle}
            selectedItemStyle={selectedItemStyle}
            onPress={onItemPress}
          />
        ))}
      </ScrollView>
    </View>
  );
}
