import { useProfile } from '@/api/queries/profile';
import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { useRefetchOnFocus } from '@/core/useRefetchOnFocus';
import { useGetReviewList } from '../queries';

/** Reviews of a dealer or an account, loaded again whenever the screen shows. `isOwn`: the user wrote the review. */
export function useReviews(whose: { dealerId?: number; accountId?: number }) {
  const { profile } = useProfile();
  const list = useGetReviewList(whose);
  useRefetchOnFocus(list);
  // The server sends the writer's id as a number or as text.
  const isOwn = ({ account_id }: NewCarConsultingReview) => !!profile && Number(account_id) === profile.accountId;
  return { list, isOwn };
}
