import { queryKeyRegistry } from '@/api/queryKeys';
import { newCarConsultingReview } from '@/api/rest/newCarConsultingReview';
import { useWrite } from '@/api/useWrite';
import { orGone, type Write } from '@/api/write';

const { CONSULTING_REVIEW_LIST, NEW_CAR_CONSULTING_REQUEST_LIST } = queryKeyRegistry;

/** By the review's id. */
const deletingReview: Write<number, unknown> = {
  send: (id) => orGone(newCarConsultingReview.deleteConsultingReview(id)),
  refreshes: [CONSULTING_REVIEW_LIST, NEW_CAR_CONSULTING_REQUEST_LIST],
};

export const useDeleteConsultingReview = () => useWrite(deletingReview);
