import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fieldTouch } from '@/design-system/fieldTouch';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';

export type CatalogueRow = { no: number; name: string };

type Props<Row> = Pick<FlatListProps<Row>, 'onScroll' | 'onContentSizeChange' | 'scrollEventThrottle'> & {
  rows: readonly Row[];
  selected?: CatalogueRow;
  keyword: string;
  foundNothing: boolean;
  logoOf?: (row: Row) => string;
  onPress: (row: Row) => unknown;
  /** Keeps room for what lies over the list's top. */
  top?: ReactElement;
};

/** Rows that come or go above must not make the browser scroll to make up for them. */
const steady: object = { flex: 1, overflowAnchor: 'none' };

/** Brands, models or grades to choose from. */
export function CatalogueList<Row extends CatalogueRow>(props: Props<Row>) {
  const { rows, selected, keyword, foundNothing, logoOf, onPress, top, ...scrolling } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      {...scrolling}
      data={rows}
      keyExtractor={({ no }) => String(no)}
      keyboardShouldPersistTaps="handled"
      style={steady}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
      ListHeaderComponent={top}
      ListEmptyComponent={
        foundNothing ? <KVEmptyContents emptyIcon="icon-info-80" emptyTitle="검색 결과가 없습니다" /> : undefined
      }
      renderItem={({ item }) => (
        // In a browser the search field would lose the focus first, and with it the list that is being tapped.
        <View {...fieldTouch}>
          <ListSelectableLabel
            text={item.name}
            url={logoOf?.(item)}
            selected={item.no === selected?.no}
            searchKeyword={keyword}
            onPress={() => onPress(item)}
          />
        </View>
      )}
    />
  );
}
