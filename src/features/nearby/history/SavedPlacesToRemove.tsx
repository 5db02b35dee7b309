import { useEffect, useState } from 'react';
import { FlatList } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useWrite } from '@/api/useWrite';
import { useLocation } from '@/core/useLocation';
import { KVButton } from '@/design-system/KVButton';
import { Toast } from '@/design-system/Toast';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { distanceText, type NearbyPlace, placeIdOf, seenFrom } from '../places';
import { PlaceRow } from '../search/PlaceRow';
import { RouteDistance } from '../search/RouteDistance';
import { EmptySavedList, NoFavorites } from '../search/SavedLists';
import { removeFavorites, removeSearches } from './removals';

type Props = { category: NearbyServiceCategory; isRecent: boolean; places: NearbyPlace[] };

/** The recent searches or favourites of a category, each with a tick box, and a button that removes the ticked ones. */
export function SavedPlacesToRemove({ category, isRecent, places }: Props) {
  const { windowHeight, gray300, gray700, green500, white } = useResponsiveStyle();
  const { location, findLocation } = useLocation(false);
  useEffect(() => void findLocation(), [findLocation]);
  const { write } = useWrite(isRecent ? removeSearches : removeFavorites);
  const [tickedIds, setTickedIds] = useState<number[]>([]);
  // After a failure, the places that are still there stay ticked.
  const selectedPlaces = places.filter((place) => tickedIds.includes(placeIdOf(place)));

  const toggle = (id: number) =>
    setTickedIds(tickedIds.includes(id) ? tickedIds.filter((tickedId) => tickedId !== id) : [...tickedIds, id]);
  const showSuccess = () =>
    Toast.info('nearby', {
      icon: 'icon-checked-filled-white-16',
      // This text shows also when the user has removed favourites.
      text: '선택한 검색기록을 삭제했습니다!',
      mainColor: white,
      backgroundColor: green500,
    });
  return (
    <>
      <FlatList
        data={places}
        keyExtractor={(place) => String(placeIdOf(place))}
        renderItem={({ item }) => (
          <PlaceRow
            place={item}
            isChecked={selectedPlaces.includes(item)}
            icon={selectedPlaces.includes(item) ? 'icon-check-box-checked-24' : 'icon-check-box-24'}
            onPress={() => toggle(placeIdOf(item))}
            rightComponent={!isRecent && <RouteDistance distance={distanceText(seenFrom(location, item).distance)} />}
          />
        )}
        extraData={tickedIds}
        ListEmptyComponent={
          isRecent ? (
            <EmptySavedList text="최근 검색 기록이 없습니다" spaceAbove={0.3 * windowHeight} />
          ) : (
            <NoFavorites category={category} spaceAbove={0.3 * windowHeight} />
          )
        }
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={{ flex: 1 }}
      />
      <KVButton
        text={selectedPlaces.length > 0 ? `${selectedPlaces.length}개 삭제` : '삭제'}
        isIrreversible
        color={gray700}
        disabled={selectedPlaces.length === 0}
        disabledColor={gray300}
        onPress={() => write({ category, places: selectedPlaces }, { onSuccess: showSuccess })}
      />
    </>
  );
}
