import { useAnalytics } from '@/api/analytics/useAnalytics';
import { changedRows } from '@/api/pages';
import { acceptWrite } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { useWrite } from '@/api/useWrite';
import { GlobalBaseModal } from '@/design-system/GlobalBaseModal';
import { KVChipButton } from '@/design-system/KVChipButton';
import { Toast } from '@/design-system/Toast';
import { useKVTheme } from '@/design-system/theme';
import { reviewDeletion } from '../writes';

/** The button that deletes a review of the user, after a question. */
export function DeleteReview({ reviewId }: { reviewId: number }) {
  const { write } = useWrite(reviewDeletion);
  const { sendEvent } = useAnalytics();
  const { gray200, gray500 } = useKVTheme();
  const deleteReview = () => {
    sendEvent('NEW_CAR_MY_REVIEW_DELETE_CLICK');
    return write(reviewId, {
      onSuccess: () => {
        Toast.info('review', { text: '상담 후기가 삭제되었습니다' });
        // Not in `reviewDeletion`: this button would disappear with its row, and the message would not be shown.
        const withoutReview = changedRows<NewCarConsultingReview>(queryKeyRegistry.CONSULTING_REVIEW_LIST, (review) =>
          review.consulting_review_id === reviewId ? [] : [review],
        );
        acceptWrite({ dataChanges: [withoutReview] });
      },
    });
  };
  return (
    <KVChipButton
      text="삭제"
      dt1
      textColor={gray500}
      containerStyle={{ borderWidth: 1, borderColor: gray200 }}
      onPress={() =>
        GlobalBaseModal.open({
          title: '상담 후기를 삭제할까요?',
          desc: '후기를 삭제하면 다시 되돌릴 수 없습니다',
          cancelTitle: '취소',
          confirmTitle: '삭제',
          isIrreversible: true,
          onConfirmPress: deleteReview,
        })
      }
    />
  );
}
