import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fieldTouchProps } from '@/design-system/fieldTouch';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';

export type CatalogueRow = { no: number; name: string };

type Props<Row> = Pick<FlatListProps<Row>, 'onScroll' | 'onContentSizeChange' | 'scrollEventThrottle'> & {
  rows: readonly Row[];
  selected?: CatalogueRow;
  keyword: string;
  hasNoResults: boolean;
  logoOf?: (row: Row) => string;
  onPress: (row: Row) => unknown;
  /** Space for the panel that lies over the list's top. */
  topSpace?: ReactElement;
};

/** Stops browsers from scrolling by themselves when the space above the rows changes. */
const scrollStyle: object = { flex: 1, overflowAnchor: 'none' };

/** The rows of a list of brands, models or grades. */
export function CatalogueList<Row extends CatalogueRow>(props: Props<Row>) {
  const { rows, selected, keyword, hasNoResults, logoOf, onPress, topSpace, ...scrolling } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      {...scrolling}
      data={rows}
      keyExtractor={({ no }) => String(no)}
      keyboardShouldPersistTaps="handled"
      style={scrollStyle}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
      ListHeaderComponent={topSpace}
      ListEmptyComponent={
        hasNoResults ? <KVEmptyContents emptyIcon="icon-info-80" emptyTitle="검색 결과가 없습니다" /> : undefined
      }
      renderItem={({ item }) => (
        // In a browser a tap would take the focus from the search field, which changes the list under the finger.
        <View {...fieldTouchProps}>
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
