import { useState } from 'react';
import { FlatList } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useWrite } from '@/api/useWrite';
import { carryOut, type Write } from '@/api/write';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import type { ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { Toast } from '@/design-system/Toast';
import { useKVTheme } from '@/design-system/theme';
import { categoryOf } from '../categories';
import { liking } from '../likes';
import { chosen, type NearbyPlace, placeIdOf } from '../places';
import { PlaceRow } from '../search/PlaceRow';
import { NothingSaved } from '../search/SavedLists';
import { WayThere } from '../search/WayThere';
import { forgetSearches, useFavoritesList, useRecentSearchList } from './storedLists';

/** The map's list loads again on the way back, once for all. */
const unliking = { ...liking, changes: [] };

type Removal = { category: NearbyServiceCategory; places: NearbyPlace[] };

const forgetting: Write<Removal, unknown> = {
  send: ({ category, places }) => forgetSearches(category, places.map(placeIdOf)),
};
const unlikingAll: Write<Removal, unknown> = {
  send: async ({ category, places }) => {
    const ends = places.map((place) => carryOut(unliking, { category, place, isLike: false }));
    // Each has been tried before a failure is told.
    await Promise.allSettled(ends);
    await Promise.all(ends);
  },
};

/** Forgets several recent searches or favourites of a category at once. */
export default function SearchHistoryEditScreen({ navigation, route }: ScreenProps<'SearchHistoryEditScreen'>) {
  const { windowHeight } = useKVStyles();
  const isRecent = route.params.tabType === 'recent';
  const category = categoryOf(route.params.category);
  const { gray300, gray700, green500, white } = useKVTheme();
  const searches = useRecentSearchList(category);
  const favorites = useFavoritesList(category);
  const places = isRecent ? searches.map(({ item }) => item) : favorites;
  const { write } = useWrite(isRecent ? forgetting : unlikingAll);
  const [selected, setSelected] = useState<NearbyPlace[]>([]);

  const toggle = (place: NearbyPlace) =>
    setSelected(selected.includes(place) ? selected.filter((one) => one !== place) : [...selected, place]);

  const remove = () =>
    write(
      { category, places: selected },
      {
        onSuccess: () => {
          setSelected([]);
          Toast.info('nearby', {
            icon: 'icon-checked-filled-white-16',
            text: '선택한 검색기록을 삭제했습니다!',
            mainColor: white,
            backgroundColor: green500,
          });
        },
        onError: () => {
          setSelected([]);
          dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
        },
      },
    );

  return (
    <SubScreenView>
      <KVNavigationHeader
        navigation={navigation}
        options={{ title: isRecent ? '최근검색 편집' : '즐겨찾기 편집' }}
        titleIcon={isRecent ? undefined : 'icon-favorites-filled-24'}
      />
      <FlatList
        data={places}
        keyExtractor={(place) => String(placeIdOf(place))}
        renderItem={({ item }) => (
          <PlaceRow
            place={item}
            isChecked={selected.includes(item)}
            icon={selected.includes(item) ? 'icon-check-box-checked-24' : 'icon-check-box-24'}
            onPress={() => toggle(item)}
            end={!isRecent && <WayThere distance={chosen(item).distance} />}
          />
        )}
        extraData={selected}
        ListEmptyComponent={
          <NothingSaved
            text={isRecent ? '최근 검색 기록이 없습니다' : '즐겨찾기가 없습니다'}
            below={0.3 * windowHeight}
          />
        }
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={{ flex: 1 }}
      />
      <KVButton
        text={selected.length > 0 ? `${selected.length}개 삭제` : '삭제'}
        color={gray700}
        disabled={selected.length === 0}
        disabledColor={gray300}
        onPress={remove}
      />
    </SubScreenView>
  );
}
