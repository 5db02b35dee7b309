import { FlatList, View } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { KVText } from '@/design-system/KVText';
import { Loading } from '@/design-system/Loading';
import { QueryView } from '@/design-system/QueryView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { rememberSearch } from '../history/storedLists';
import { placeIcon } from '../list/rowInfo';
import { useDeferredPlaces } from '../list/useDeferredPlaces';
import type { PlaceList } from '../list/useFetchNearbyServiceList';
import { distanceText, type NearbyPlace, type PlaceSelection, placeIdOf, toSelection } from '../places';
import { PlaceRow } from './PlaceRow';

export type SearchResultsProps = {
  category: NearbyServiceCategory;
  list: PlaceList;
  onPressServiceListItem: (place: PlaceSelection) => unknown;
};

/** The places that match the typed name. */
export function SearchResults({ category, list, onPressServiceListItem }: SearchResultsProps) {
  const { gray300, gray500, adjustScale } = useResponsiveStyle();
  const deferredList = useDeferredPlaces(category, list);
  if (deferredList.isFirstDrawPending) return <Loading />;
  const selectPlace = async (place: NearbyPlace, index: number) => {
    await rememberSearch(deferredList.category, place);
    const isNearest = index === 0;
    onPressServiceListItem(toSelection(place, isNearest));
  };
  return (
    <QueryView query={deferredList} errorSubject="검색 결과를">
      {(places) => (
        <FlatList
          data={places}
          keyExtractor={(place) => String(placeIdOf(place))}
          renderItem={({ item, index }) => (
            <PlaceRow
              place={item}
              icon={placeIcon(deferredList.category, item)}
              onPress={() => selectPlace(item, index)}
              rightComponent={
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
    </QueryView>
  );
}
