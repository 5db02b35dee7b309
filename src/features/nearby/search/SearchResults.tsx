import { FlatList, View } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVText } from '@/design-system/KVText';
import { Loaded } from '@/design-system/Loaded';
import { Loading } from '@/design-system/Loading';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { rememberSearch } from '../history/storedLists';
import { placeIcon } from '../list/rowInfo';
import type { PlaceList } from '../list/useFetchNearbyServiceList';
import { useShownPlaces } from '../list/useShownPlaces';
import { asChosen, type ChosenPlace, distanceText, type NearbyPlace, placeIdOf } from '../places';
import { PlaceRow } from './PlaceRow';

export type SearchResultsProps = {
  category: NearbyServiceCategory;
  list: PlaceList;
  onPressServiceListItem: (place: ChosenPlace) => unknown;
};

/** The places that match the typed name. */
export function SearchResults({ category, list, onPressServiceListItem }: SearchResultsProps) {
  const { gray300, gray500 } = useKVTheme();
  const { adjustScale } = useKVStyles();
  const shown = useShownPlaces(category, list);
  if (shown.isNotDrawnYet) return <Loading />;
  const choose = async (place: NearbyPlace, index: number) => {
    await rememberSearch(shown.category, place);
    onPressServiceListItem(asChosen(place, index === 0));
  };
  return (
    <Loaded query={shown} what="검색 결과를">
      {(places) => (
        <FlatList
          data={places}
          keyExtractor={(place) => String(placeIdOf(place))}
          renderItem={({ item, index }) => (
            <PlaceRow
              place={item}
              icon={placeIcon(shown.category, item)}
              onPress={() => choose(item, index)}
              end={
                <KVText b5 color={gray500}>
                  {distanceText(item.distance)}
                </KVText>
              }
            />
          )}
          ListEmptyComponent={
            <View style={{ alignItems: 'center', paddingTop: adjustScale(136) }}>
              <KVText b4 weight="400" color={gray300}>
                검색 결과가 없습니다
              </KVText>
            </View>
          }
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          showsVerticalScrollIndicator={false}
        />
      )}
    </Loaded>
  );
}
