import type { ScreenProps } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { categoryOf } from '../categories';
import { SavedPlacesToRemove } from './SavedPlacesToRemove';
import { useFavoritesList, useRecentSearchList } from './storedLists';

/** Removes several recent searches or favourites of a category at once. */
export default function SearchHistoryEditScreen({ navigation, route }: ScreenProps<'SearchHistoryEditScreen'>) {
  const isRecent = route.params.tabType === 'recent';
  const category = categoryOf(route.params.category);
  const searches = useRecentSearchList(category);
  const favorites = useFavoritesList(category);
  return (
    <SubScreenView>
      <KVNavigationHeader
        navigation={navigation}
        options={{ title: isRecent ? '최근검색 편집' : '즐겨찾기 편집' }}
        titleIcon={isRecent ? undefined : 'icon-favorites-filled-24'}
      />
      {isRecent ? (
        <QueryView query={searches} errorSubject="최근 검색을">
          {(entries) => <SavedPlacesToRemove isRecent category={category} places={entries.map(({ item }) => item)} />}
        </QueryView>
      ) : (
        <QueryView query={favorites} errorSubject="즐겨찾기를">
          {(places) => <SavedPlacesToRemove isRecent={false} category={category} places={places} />}
        </QueryView>
      )}
    </SubScreenView>
  );
}
