import { dayjs } from '@/core/date';
import { KVIconButton } from '@/design-system/KVIconButton';
import type { RecentSearchKeywordRecord } from '../drivingAgentApi.types';
import { DrivingAgentLocationInfoBox } from './DrivingAgentLocationInfoBox';
import { useDrivingAgentRecentSearchKeywordDelete, useDrivingAgentToggleRecentSearchKeywordFavorite } from './writes';

type Props = { location: RecentSearchKeywordRecord; onPress: () => unknown };

/** A recent search, with a button that makes it a favourite and one that deletes it. */
export function DrivingAgentRecentSearchKeywordCard({ location, onPress }: Props) {
  const { uid, placeName, address, isFavorite, createdAt } = location;
  const { write: toggleFavorite } = useDrivingAgentToggleRecentSearchKeywordFavorite();
  const { write: deleteSearch } = useDrivingAgentRecentSearchKeywordDelete();
  return (
    <DrivingAgentLocationInfoBox
      icon={isFavorite ? 'icon-bookmark-24' : 'icon-bookmark-disabled-24'}
      iconButton={{
        label: isFavorite ? '즐겨찾기 해제' : '즐겨찾기 추가',
        onPress: () => toggleFavorite({ uid, isFavorite: !isFavorite }),
      }}
      name={placeName || address}
      address={address}
      note={dayjs(createdAt).format('MM.DD')}
      onPress={onPress}
    >
      <KVIconButton icon="icon-close-gray-24" label="검색 기록 삭제" onPress={() => deleteSearch(uid)} />
    </DrivingAgentLocationInfoBox>
  );
}
