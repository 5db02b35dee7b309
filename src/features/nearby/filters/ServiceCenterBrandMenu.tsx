import { FlatList, View } from 'react-native';
import { QueryView } from '@/design-system/QueryView';
import { useKVStyles } from '@/design-system/scaling';
import { type FilterMenuProps, isOptionSelected } from './FilterMenu';
import { FilterOptionRow } from './FilterOptionRow';
import { useFetchServiceCenterBrandList } from './useFetchServiceCenterBrandList';

/** The list of car brands that have service centres. */
export function ServiceCenterBrandMenu({ selectFilterItem, onPressItem }: FilterMenuProps) {
  const { adjustScale } = useKVStyles();
  const brands = useFetchServiceCenterBrandList();
  return (
    // A fixed height: the sheet does not grow when the brands have loaded.
    <View style={{ height: adjustScale(650), flexShrink: 1 }}>
      <QueryView query={brands} errorSubject="브랜드를">
        {(options) => (
          <FlatList
            data={options}
            extraData={selectFilterItem}
            keyExtractor={({ value }) => value}
            renderItem={({ item }) => (
              <FilterOptionRow
                title={item.title}
                isSelected={isOptionSelected(selectFilterItem, item)}
                logoUri={item.logo}
                onPress={() => onPressItem(item)}
              />
            )}
            bounces={false}
            showsVerticalScrollIndicator={false}
          />
        )}
      </QueryView>
    </View>
  );
}
