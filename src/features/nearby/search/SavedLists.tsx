import { FlatList, View } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { forgetSearches, useFavoritesList, useRecentSearchList } from '../history/storedLists';
import { placeIcon } from '../list/rowInfo';
import { distanceText, type PlaceSelection, placeIdOf, toSelection } from '../places';
import { PlaceRow } from './PlaceRow';
import { RouteDistance } from './RouteDistance';

type Props = { category: NearbyServiceCategory; onPress: (place: PlaceSelection) => unknown };

/** The text of an empty list. `spaceAbove`: in points. */
export function EmptySavedList({ text, spaceAbove }: { text: string; spaceAbove?: number }) {
  const { adjustScale, gray300 } = useResponsiveStyle();
  return (
    <View style={{ alignItems: 'center', paddingTop: spaceAbove ?? adjustScale(80) }}>
      <KVText b4 weight="400" color={gray300}>
        {text}
      </KVText>
    </View>
  );
}

const listProps = {
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode: 'on-drag',
  showsVerticalScrollIndicator: false,
} as const;

/** The recent searches, each with its day and a button that deletes it. */
export function RecentList({ category, onPress }: Props) {
  const { gray500, basePadding } = useResponsiveStyle();
  const query = useRecentSearchList(category);
  return (
    <QueryView query={query} errorSubject="최근 검색을">
      {(searches) => (
        <FlatList
          {...listProps}
          data={searches}
          keyExtractor={({ item }) => String(placeIdOf(item))}
          renderItem={({ item: { item, date } }) => (
            <PlaceRow
              place={item}
              icon={placeIcon(category, item)}
              onPress={() => onPress(toSelection(item))}
              rightComponent={
                <KVText b5 color={gray500}>
                  {date}
                </KVText>
              }
              rightButton={
                <KVIconButton
                  icon="icon-close-gray-24"
                  label={`${item.name} 삭제`}
                  onPress={() => forgetSearches(category, [placeIdOf(item)]).catch(() => {})}
                  style={{ marginRight: basePadding }}
                />
              }
            />
          )}
          ListEmptyComponent={<EmptySavedList text="최근 검색 기록이 없습니다" />}
        />
      )}
    </QueryView>
  );
}

/** The favourites, each with its distance. */
export function FavoritesList({ category, onPress }: Props) {
  return (
    <QueryView query={useFavoritesList(category)} errorSubject="즐겨찾기를">
      {(favorites) => (
        <FlatList
          {...listProps}
          data={favorites}
          keyExtractor={(place) => String(placeIdOf(place))}
          renderItem={({ item }) => (
            <PlaceRow
              place={item}
              icon="icon-favorites-circle-24"
              onPress={() => onPress(toSelection(item))}
              rightComponent={<RouteDistance distance={distanceText(item.distance)} />}
            />
          )}
          ListEmptyComponent={<EmptySavedList text="즐겨찾기가 없습니다" />}
        />
      )}
    </QueryView>
  );
}
