import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVText } from '@/design-system/KVText';
import { QueryView } from '@/design-system/QueryView';
import { useKVStyles } from '@/design-system/scaling';
import { DrivingAgentRecentSearchKeywordCard } from './DrivingAgentRecentSearchKeywordCard';
import { type DrivingAgentLocation, fromSavedPlace } from './drivingAgentLocation';
import { useDrivingAgentRecentSearchKeyword } from './queries';

/** The places that the user has searched for lately. */
export function RecentSearches({ onSelect }: { onSelect: (place: DrivingAgentLocation) => unknown }) {
  const { adjustScale, basePadding } = useKVStyles();
  const query = useDrivingAgentRecentSearchKeyword();
  return (
    <QueryView query={query} errorSubject="최근 검색을">
      {(searches) =>
        searches.length === 0 ? (
          <KVEmptyContents emptyDescription="최근 검색 내역이 없습니다." style={{ backgroundColor: 'transparent' }} />
        ) : (
          <>
            <KVText b5 weight="600" containerStyle={{ paddingHorizontal: basePadding, paddingTop: adjustScale(20) }}>
              최근 검색
            </KVText>
            {searches.map((search) => (
              <DrivingAgentRecentSearchKeywordCard
                key={search.uid}
                location={search}
                onPress={() => onSelect(fromSavedPlace(search))}
              />
            ))}
          </>
        )
      }
    </QueryView>
  );
}
