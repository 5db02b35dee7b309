import { useState } from 'react';
import { FlatList } from 'react-native';
import type { NearbyServiceCategory } from '@/api/rest/nearby.types';
import { useWrite } from '@/api/useWrite';
import { KVButton } from '@/design-system/KVButton';
import { useKVStyles } from '@/design-system/scaling';
import { Toast } from '@/design-system/Toast';
import { useKVTheme } from '@/design-system/theme';
import { distanceText, type NearbyPlace, placeIdOf } from '../places';
import { PlaceRow } from '../search/PlaceRow';
import { NothingSaved } from '../search/SavedLists';
import { WayThere } from '../search/WayThere';
import { forgetting, unlikingAll } from './removals';

type Props = { category: NearbyServiceCategory; isRecent: boolean; places: NearbyPlace[] };

/** The recent searches or favourites of a category, with a tick box each and a button that removes the ticked ones. */
export function SavedPlacesToRemove({ category, isRecent, places }: Props) {
  const { windowHeight } = useKVStyles();
  const { gray300, gray700, green500, white } = useKVTheme();
  const { write } = useWrite(isRecent ? forgetting : unlikingAll);
  const [ticked, setTicked] = useState<number[]>([]);
  // Places that could not be removed stay ticked.
  const selected = places.filter((place) => ticked.includes(placeIdOf(place)));

  const toggle = (id: number) => setTicked(ticked.includes(id) ? ticked.filter((one) => one !== id) : [...ticked, id]);
  const tellEnd = () =>
    Toast.info('nearby', {
      icon: 'icon-checked-filled-white-16',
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
            isChecked={selected.includes(item)}
            icon={selected.includes(item) ? 'icon-check-box-checked-24' : 'icon-check-box-24'}
            onPress={() => toggle(placeIdOf(item))}
            end={!isRecent && <WayThere distance={distanceText(item.distance)} />}
          />
        )}
        extraData={ticked}
        ListEmptyComponent={
          <NothingSaved
            text={isRecent ? '최근 검색 기록이 없습니다' : '즐겨찾기가 없습니다'}
            spaceAbove={0.3 * windowHeight}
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
        onPress={() => write({ category, places: selected }, { onSuccess: tellEnd })}
      />
    </>
  );
}
