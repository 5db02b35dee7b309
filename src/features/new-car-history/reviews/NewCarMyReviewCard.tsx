import { View } from 'react-native';
import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { maskingName } from '@/core/format';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { NotLoadedLine } from '@/design-system/NotLoaded';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useNewCarDealer } from '../queries';
import { DeleteReview } from './DeleteReview';
import { NewCarDealerRatingsPanel } from './NewCarDealerRatingsPanel';
import { ReviewFeedbackMessage } from './ReviewFeedbackMessage';
import { ReviewWriteText } from './ReviewWriteText';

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

export function NewCarMyReviewCard({ review, isDelete }: { review: NewCarConsultingReview; isDelete: boolean }) {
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
