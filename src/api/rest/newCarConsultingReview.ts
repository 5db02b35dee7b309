import { contentsBaseApi, driverBaseApi } from '../clients';
import type {
  ConsultingReviewBody,
  ConsultingReviewParams,
  NewCarConsultingReview,
} from './newCarConsultingReview.types';
import { body, page, path, payload } from './wire';

/** Reviews of dealers. */
export const newCarConsultingReview = {
  getConsultingReviewList: (params: ConsultingReviewParams) =>
    body(contentsBaseApi.get('/v1/consulting/review', { params }), { payload: page<NewCarConsultingReview>() }),
  deleteConsultingReview: (id: number) => body(contentsBaseApi.delete(path`/v1/consulting/review/${id}`)),
  postConsultingReview: (review: ConsultingReviewBody) => payload(driverBaseApi.post('/v1/consulting/review', review)),
};
