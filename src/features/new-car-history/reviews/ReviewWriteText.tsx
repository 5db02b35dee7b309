import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { maskingName } from '@/core/format';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { useKVTheme } from '@/design-system/theme';
import { dateText } from '../dates';

/** The writer and the date of a review. */
export function ReviewWriteText({ review }: { review: NewCarConsultingReview }) {
  const { gray400 } = useKVTheme();
  return (
    <RowView gap={8} justifyContent="flex-start">
      <KVText dt1 color={gray400}>
        {maskingName(review.account_nm)}
      </KVText>
      <KVText dt1 color={gray400}>
        {review.create_dt && dateText(review.create_dt)}
      </KVText>
    </RowView>
  );
}
