import { isNotFound } from '@/api/envelopes';
import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { maskingName } from '@/core/format';
import { push } from '@/core/navigation';
import { settings } from '@/core/settings';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { LoadErrorLine } from '@/design-system/LoadError';
import { useKVTheme } from '@/design-system/theme';
import { useNewCarDealer } from '../queries';
import { NewCarDealerReviewCard } from './NewCarDealerReviewCard';
import { ReviewFeedbackMessage } from './ReviewFeedbackMessage';

/** The notes about the operators' check, by the review's `inspection_status`. A published review has none. */
const CHECK_NOTES = {
  REJECT: { type: 'error', message: '관리자에 의해 게시되지 않았습니다.\n반려 사유는 고객센터로 문의해주세요.' },
  WAITING: { type: 'info', message: '해당 후기는 담당자 검토 후 게시될 예정입니다' },
} as const;

const openCustomerChat = () =>
  push('CommonWebView', { uri: settings.CHANNEL_TALK_URL, hasHeader: true, title: '문의하기' });

/** The dealer whom a review is about. A review without a dealer is about the service's own staff. */
function Counterpart({ dealerId }: { dealerId?: number | null }) {
  const { data: dealer, isLoadingError, error, refetch } = useNewCarDealer({ dealerId });
  // The server no longer knows a dealer who has left.
  if (isLoadingError && !isNotFound(error)) return <LoadErrorLine errorSubject="딜러 정보를" onRetry={refetch} />;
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

/** A review that the user has written. `isDelete`: whether the user may delete it. */
export function NewCarMyReviewCard({ review, isDelete }: { review: NewCarConsultingReview; isDelete: boolean }) {
  const { white } = useKVTheme();
  const checkNote = CHECK_NOTES[review.inspection_status as keyof typeof CHECK_NOTES];
  return (
    <NewCarDealerReviewCard
      review={review}
      isDelete={isDelete}
      color={white}
      head={<Counterpart dealerId={review.dealer_id} />}
    >
      {checkNote && <ReviewFeedbackMessage {...checkNote} onPressInquiry={openCustomerChat} />}
    </NewCarDealerReviewCard>
  );
}
