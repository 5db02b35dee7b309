import { View } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { CatalogueList, type CatalogueRow } from './CatalogueList';
import { SearchField } from './SearchField';
import { useCatalogueSearch } from './useCatalogueSearch';

type Props<Row> = {
  models: readonly Row[];
  hasSearchInput?: boolean;
  placeholder?: string;
  selected?: CatalogueRow;
  onPress: (item: Row) => unknown;
};

/** A list of models or grades to choose from. */
export function CommonCarModelList<Row extends CatalogueRow>(props: Props<Row>) {
  const { models, hasSearchInput = false, placeholder, selected, onPress } = props;
  const { list, field } = useCatalogueSearch(models);
  return (
    <View style={{ flex: 1 }}>
      {hasSearchInput && (
        <>
          <SearchField {...field} placeholder={placeholder} />
          <KVDivider size={1} />
        </>
      )}
      <CatalogueList {...list} selected={selected} onPress={onPress} />
    </View>
  );
}
