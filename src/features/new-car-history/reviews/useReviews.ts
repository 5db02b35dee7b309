import { useProfile } from '@/api/queries/profile';
import type { NewCarConsultingReview } from '@/api/rest/newCarConsultingReview.types';
import { useRefetchOnFocus } from '@/core/useRefetchOnFocus';
import { REVIEWS_PER_PAGE, useGetReviewList } from '../queries';

/** The reviews about a dealer or by an account, loaded again whenever the screen shows. */
export function useReviews(params: { dealerId?: number; accountId?: number }) {
  const { profile } = useProfile();
  const list = useGetReviewList(params);
  useRefetchOnFocus(list);
  /** Whether the user wrote the review. The server sends the writer's id as a number or as text. */
  const isOwn = ({ account_id }: NewCarConsultingReview) => !!profile && Number(account_id) === profile.accountId;
  const { rows } = list;
  // The server does not say which page is the last one, and `hasNextPage` turns false only after an empty page. A page
  // that is not full is the last one too.
  const mayHaveMore = !!rows?.length && list.hasNextPage && rows.length % REVIEWS_PER_PAGE === 0;
  /** The number of reviews, "10+" if there may be more; undefined while they load. */
  const count = rows && `${rows.length}${mayHaveMore ? '+' : ''}`;
  return { list, count, isOwn };
}
