import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVStyles } from '@/design-system/scaling';
import { DeleteReview } from './DeleteReview';
import { NewCarDealerRatingsPanel } from './NewCarDealerRatingsPanel';
import { ReviewWriteText } from './ReviewWriteText';

type Props = {
  review: NewCarConsultingReview;
  /** Whether the user may delete the review. */
  isDelete: boolean;
  color: string;
  /** Shown above the stars. */
  head?: ReactNode;
  children?: ReactNode;
};

/** A review of a consultation: its stars, its words and when it was written. */
export function NewCarDealerReviewCard({ review, isDelete, color, head, children }: Props) {
  const { adjustScale } = useKVStyles();
  return (
    <View
      style={{
        gap: adjustScale(12),
        padding: adjustScale(16),
        borderRadius: adjustScale(12),
        backgroundColor: color,
      }}
    >
      {head}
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
      {children}
    </View>
  );
}
