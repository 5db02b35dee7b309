import { useQuery } from '@tanstack/react-query';
import { FlatList, View } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { Place } from '@/platform/position.types';
import { forgetSearches, useFavoritesList, useRecentSearchList } from '../history/storedLists';
import { likesQuery } from '../likes';
import { placeIcon } from '../list/rowInfo';
import { distanceText, type PlaceSelection, placeIdOf, seenFrom, toSelection, withoutPrices } from '../places';
import { PlaceRow } from './PlaceRow';
import { RouteDistance } from './RouteDistance';

type Props = {
  category: NearbyServiceCategory;
  /** The position of the phone. */
  location?: Place;
  onPress: (place: PlaceSelection) => unknown;
};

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

/**
 * In place of the favourites. The phone may know none although the account has some: fuel stations in another area join
 * them only there. Those of the other categories load with the list.
 */
export const NoFavorites = ({ category, spaceAbove }: { category: NearbyServiceCategory; spaceAbove?: number }) => (
  <QueryView query={useQuery(likesQuery(category))} errorSubject="즐겨찾기를">
    {({ length }) => (
      <EmptySavedList
        text={length > 0 && category === '주유소' ? '이 주변에는 즐겨찾기가 없습니다' : '즐겨찾기가 없습니다'}
        spaceAbove={spaceAbove}
      />
    )}
  </QueryView>
);

const listProps = {
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode: 'on-drag',
  showsVerticalScrollIndicator: false,
} as const;

/** The recent searches, each with its day and a button that deletes it. */
export function RecentList({ category, location, onPress }: Props) {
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
              onPress={() => onPress(toSelection(seenFrom(location, withoutPrices(item))))}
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
export function FavoritesList({ category, location, onPress }: Props) {
  return (
    <QueryView query={useFavoritesList(category)} errorSubject="즐겨찾기를">
      {(favorites) => (
        <FlatList
          {...listProps}
          data={favorites.map((place) => seenFrom(location, withoutPrices(place)))}
          keyExtractor={(place) => String(placeIdOf(place))}
          renderItem={({ item }) => (
            <PlaceRow
              place={item}
              icon="icon-favorites-circle-24"
              onPress={() => onPress(toSelection(item))}
              rightComponent={<RouteDistance distance={distanceText(item.distance)} />}
            />
          )}
          ListEmptyComponent={<NoFavorites category={category} />}
        />
      )}
    </QueryView>
  );
}
