import { FlatList, View } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVText } from '@/design-system/KVText';
import { Loaded } from '@/design-system/Loaded';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { forgetSearches, useFavoritesList, useRecentSearchList } from '../history/storedLists';
import { placeIcon } from '../list/rowInfo';
import { asChosen, type ChosenPlace, distanceText, placeIdOf } from '../places';
import { PlaceRow } from './PlaceRow';
import { WayThere } from './WayThere';

type Props = { category: NearbyServiceCategory; onPress: (place: ChosenPlace) => unknown };

/** The text of an empty list. `spaceAbove`: in points. */
export function NothingSaved({ text, spaceAbove }: { text: string; spaceAbove?: number }) {
  const { adjustScale } = useKVStyles();
  const { gray300 } = useKVTheme();
  return (
    <View style={{ alignItems: 'center', paddingTop: spaceAbove ?? adjustScale(80) }}>
      <KVText b4 weight="400" color={gray300}>
        {text}
      </KVText>
    </View>
  );
}

const scrolling = {
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode: 'on-drag',
  showsVerticalScrollIndicator: false,
} as const;

/** The recent searches, each with its day and a button that deletes it. */
export function RecentList({ category, onPress }: Props) {
  const { gray500 } = useKVTheme();
  const { basePadding } = useKVStyles();
  return (
    <Loaded query={useRecentSearchList(category)} what="최근 검색을">
      {(searches) => (
        <FlatList
          {...scrolling}
          data={searches}
          keyExtractor={({ item }) => String(placeIdOf(item))}
          renderItem={({ item: { item, date } }) => (
            <PlaceRow
              place={item}
              icon={placeIcon(category, item)}
              onPress={() => onPress(asChosen(item))}
              end={
                <KVText b5 color={gray500}>
                  {date}
                </KVText>
              }
              beside={
                <KVIconButton
                  icon="icon-close-gray-24"
                  label={`${item.name} 삭제`}
                  onPress={() => forgetSearches(category, [placeIdOf(item)]).catch(() => {})}
                  style={{ marginRight: basePadding }}
                />
              }
            />
          )}
          ListEmptyComponent={<NothingSaved text="최근 검색 기록이 없습니다" />}
        />
      )}
    </Loaded>
  );
}

/** The favourites, each with its distance. */
export function FavoritesList({ category, onPress }: Props) {
  return (
    <Loaded query={useFavoritesList(category)} what="즐겨찾기를">
      {(favorites) => (
        <FlatList
          {...scrolling}
          data={favorites}
          keyExtractor={(place) => String(placeIdOf(place))}
          renderItem={({ item }) => (
            <PlaceRow
              place={item}
              icon="icon-favorites-circle-24"
              onPress={() => onPress(asChosen(item))}
              end={<WayThere distance={distanceText(item.distance)} />}
            />
          )}
          ListEmptyComponent={<NothingSaved text="즐겨찾기가 없습니다" />}
        />
      )}
    </Loaded>
  );
}
