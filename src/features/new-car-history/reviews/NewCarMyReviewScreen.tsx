import { useEffect } from 'react';
import { View } from 'react-native';
import { useOpeningEvent } from '@/api/analytics/useAnalytics';
import { useProfile } from '@/api/queries/profile';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { KVDivider } from '@/design-system/KVDivider';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVText } from '@/design-system/KVText';
import { PagedList } from '@/design-system/PagedList';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { NewCarMyReviewCard } from './NewCarMyReviewCard';
import { useReviews } from './useReviews';

/** `reviewLength`: the number of reviews, missing while they load. */
function NewCarMyReviewHeaderView({ reviewLength }: { reviewLength?: string }) {
  const { green500, white, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <>
      <View style={{ gap: adjustScale(4), padding: basePadding, backgroundColor: white }}>
        <KVText b2 weight="700" accessibilityRole="header">
          내가 작성한 후기
        </KVText>
        {reviewLength === undefined ? (
          // Keeps the height of the line.
          <KVText b4> </KVText>
        ) : (
          <KVText b4>
            {'총 '}
            <KVText b4 weight="600" color={green500}>
              {reviewLength}
            </KVText>
            건
          </KVText>
        )}
      </View>
      <KVDivider size={12} />
    </>
  );
}

function MyReviews({ accountId }: { accountId: number }) {
  const { list, count, isOwn } = useReviews({ accountId });
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <>
      <NewCarMyReviewHeaderView reviewLength={count} />
      <PagedList
        list={list}
        errorSubject="후기를"
        canPullToRefresh
        keyOf={({ consulting_review_id }) => consulting_review_id}
        contentContainerStyle={{ padding: basePadding, gap: adjustScale(12) }}
        renderRow={(review) => <NewCarMyReviewCard review={review} isDelete={isOwn(review)} />}
        emptyContent={
          <KVEmptyContents
            emptyIcon="icon-empty-contents-80"
            emptyTitle="아직 작성한 후기가 없어요"
            emptyDescription="상담 후 후기를 작성해보세요"
          />
        }
      />
    </>
  );
}

/** The reviews that the user has written. */
export default function NewCarMyReviewScreen() {
  const { profile, isProfileError, getUserProfile } = useProfile();
  const { gray50 } = useKVTheme();
  useOpeningEvent('NEW_CAR_MY_REVIEW_LIST_VIEW');
  useEffect(() => {
    // A dealer's profile that opens next would show old reviews while it loads the new ones: they are removed. This
    // screen's own list is in use, not "inactive", and loads again by itself.
    queryClient.removeQueries({ queryKey: [queryKeyRegistry.CONSULTING_REVIEW_LIST], type: 'inactive' });
  }, []);
  return (
    <SubScreenView paddingDisabled style={{ backgroundColor: gray50 }}>
      <QueryView
        query={{ data: profile, isLoadingError: isProfileError, refetch: getUserProfile }}
        errorSubject="후기를"
      >
        {({ accountId }) => <MyReviews accountId={accountId} />}
      </QueryView>
    </SubScreenView>
  );
}
