import { useEffect } from 'react';
import { View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { useProfile } from '@/api/queries/profile';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { maskingName } from '@/core/format';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVDivider } from '@/design-system/KVDivider';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { Loaded } from '@/design-system/Loaded';
import { NotLoadedLine } from '@/design-system/NotLoaded';
import { PagedList } from '@/design-system/PagedList';
import { RowView } from '@/design-system/RowView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useNewCarDealer } from '../queries';
import { DeleteReview } from './DeleteReview';
import { NewCarDealerRatingsPanel } from './NewCarDealerRatingsPanel';
import { ReviewFeedbackMessage } from './ReviewFeedbackMessage';
import { ReviewWriteText } from './ReviewWriteText';
import { useReviews } from './useReviews';

const CHECKS = {
  REJECT: { type: 'error', message: '관리자에 의해 게시되지 않았습니다.\n반려 사유는 고객센터로 문의해주세요.' },
  WAITING: { type: 'info', message: '해당 후기는 담당자 검토 후 게시될 예정입니다' },
} as const;

const inquire = () => push('CommonWebView', { uri: settings.CHANNEL_TALK_URL, hasHeader: true, title: '문의하기' });

/** The dealer that a review is about; without one it is about the service's own staff. */
function Counterpart({ dealerId }: { dealerId?: number | null }) {
  const { data: dealer, isLoadingError, refetch } = useNewCarDealer({ dealerId });
  if (isLoadingError) return <NotLoadedLine what="딜러 정보를" onRetry={refetch} />;
  if (!dealer) {
    return (
      <KVText b4 weight="600">
        {dealerId ? '딜러' : '카브린 상담원'}
      </KVText>
    );
  }
  return (
    <KVPressable
      onPress={() => push('NewCarDealerDetail', { dealerId: dealer.dealer_id })}
      style={{ flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' }}
    >
      <KVText b4 weight="600">{`${maskingName(dealer.dealer_name)} 딜러`}</KVText>
      <KVIcon icon="icon-caret-right-24" />
    </KVPressable>
  );
}

function NewCarMyReviewCard({ review, isDelete }: { review: NewCarConsultingReview; isDelete: boolean }) {
  const { white } = useKVTheme();
  const { adjustScale } = useKVStyles();
  const check = CHECKS[review.inspection_status as keyof typeof CHECKS];
  return (
    <View
      style={{
        gap: adjustScale(12),
        padding: adjustScale(16),
        borderRadius: adjustScale(12),
        backgroundColor: white,
      }}
    >
      <Counterpart dealerId={review.dealer_id} />
      <RowView>
        <NewCarDealerRatingsPanel score={review.score} size={20} />
        {isDelete && <DeleteReview reviewId={review.consulting_review_id} />}
      </RowView>
      {!!review.detail && (
        <KVText b5 weight="400">
          {review.detail}
        </KVText>
      )}
      <ReviewWriteText review={review} />
      {check && <ReviewFeedbackMessage {...check} onPressInquiry={inquire} />}
    </View>
  );
}

/** `reviewLength`: missing while the reviews load. */
function NewCarMyReviewHeaderView({ reviewLength }: { reviewLength?: number }) {
  const { green500, white } = useKVTheme();
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <>
      <View style={{ gap: adjustScale(4), padding: basePadding, backgroundColor: white }}>
        <KVText b2 weight="700" accessibilityRole="header">
          내가 작성한 후기
        </KVText>
        {reviewLength === undefined ? (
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
  const { list, isOwn } = useReviews({ accountId });
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <>
      <NewCarMyReviewHeaderView reviewLength={list.rows?.length} />
      <PagedList
        list={list}
        what="후기를"
        canPullToRefresh
        keyOf={({ consulting_review_id }) => consulting_review_id}
        contentContainerStyle={{ padding: basePadding, gap: adjustScale(12) }}
        renderRow={(review) => <NewCarMyReviewCard review={review} isDelete={isOwn(review)} />}
        nothing={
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
  const { profile, hasNoProfile, getUserProfile } = useProfile();
  const { sendEvent } = useAnalytics();
  const { gray50 } = useKVTheme();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it opens
  useEffect(() => {
    sendEvent('NEW_CAR_MY_REVIEW_LIST_VIEW');
    // Dealers' profiles load their reviews again too.
    queryClient.removeQueries({ queryKey: [queryKeyRegistry.CONSULTING_REVIEW_LIST], type: 'inactive' });
  }, []);
  return (
    <SubScreenView paddingDisabled style={{ backgroundColor: gray50 }}>
      <Loaded query={{ data: profile, isLoadingError: hasNoProfile, refetch: getUserProfile }} what="후기를">
        {({ accountId }) => <MyReviews accountId={accountId} />}
      </Loaded>
    </SubScreenView>
  );
}
