import { useState } from 'react';
import { View } from 'react-native';
import { push } from '@/core/navigation';
import { KVDivider } from '@/design-system/KVDivider';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { Place } from '@/platform/position.types';
import { FavoritesList, RecentList } from './SavedLists';
import { SearchResults, type SearchResultsProps } from './SearchResults';

const TABS = [
  { id: 'recent', title: '최근검색' },
  { id: 'favorites', title: '즐겨찾기' },
];

const createStyles = ({ adjustScale, basePadding, fullBorderRadius, gray100 }: StyleValues) =>
  ({
    bar: {
      paddingHorizontal: basePadding,
      paddingVertical: adjustScale(12),
      borderBottomWidth: 1,
      borderColor: gray100,
    },
    tab: { borderRadius: fullBorderRadius, paddingHorizontal: adjustScale(14), paddingVertical: adjustScale(6) },
  }) as const;

/** The search results or, while the search field is empty, the recent searches and favourites. */
export function SearchServiceResultMenu({
  query,
  location,
  ...results
}: SearchResultsProps & { query: string; location?: Place }) {
  const { category, onPressServiceListItem } = results;
  const { styles, white, gray100, gray500, gray700, green500 } = useResponsiveStyle(createStyles);
  const [tabType, setTabType] = useState('recent');
  const SavedList = tabType === 'recent' ? RecentList : FavoritesList;
  return (
    <View style={{ flex: 1, backgroundColor: white }}>
      <KVDivider size={12} />
      {query ? (
        <SearchResults {...results} />
      ) : (
        <>
          <RowView style={styles.bar}>
            <RowView gap={4}>
              {TABS.map(({ id, title }) => (
                <KVPressable
                  key={id}
                  accessibilityRole="tab"
                  aria-selected={id === tabType}
                  onPress={() => setTabType(id)}
                  style={[styles.tab, { backgroundColor: id === tabType ? green500 : gray100 }]}
                >
                  <KVText b5 weight={id === tabType ? '700' : '400'} color={id === tabType ? white : gray700}>
                    {title}
                  </KVText>
                </KVPressable>
              ))}
            </RowView>
            <KVPressable onPress={() => push('SearchHistoryEditScreen', { tabType, category })}>
              <KVText b4 color={gray500}>
                편집
              </KVText>
            </KVPressable>
          </RowView>
          <SavedList category={category} location={location} onPress={onPressServiceListItem} />
        </>
      )}
    </View>
  );
}
