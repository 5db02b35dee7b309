import { useProfile } from '@/api/queries/profile';
import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { useRefetchOnFocus } from '@/core/useRefetchOnFocus';
import { useGetReviewList } from '../queries';

/** The reviews about a dealer or by an account, loaded again whenever the screen shows. */
export function useReviews(params: { dealerId?: number; accountId?: number }) {
  const { profile } = useProfile();
  const list = useGetReviewList(params);
  useRefetchOnFocus(list);
  /** Whether the user wrote the review. The server sends the writer's id as a number or as text. */
  const isOwn = ({ account_id }: NewCarConsultingReview) => !!profile && Number(account_id) === profile.accountId;
  return { list, isOwn };
}
