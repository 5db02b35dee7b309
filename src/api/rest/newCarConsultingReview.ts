import { contentsBaseApi, driverBaseApi } from '../clients';
import {
  type ConsultingReviewBody,
  type ConsultingReviewParams,
  newCarConsultingReview as consultingReview,
} from './newCarConsultingReview.types';
import { page } from './shapes';
import { path, readBody, readPayload } from './wire';

/** Reviews of dealers. */
export const newCarConsultingReview = {
  getConsultingReviewList: (params: ConsultingReviewParams) =>
    readBody(contentsBaseApi.get('/v1/consulting/review', { params }), { payload: page(consultingReview) }),
  deleteConsultingReview: (id: number) => readBody(contentsBaseApi.delete(path`/v1/consulting/review/${id}`)),
  postConsultingReview: (review: ConsultingReviewBody) =>
    readPayload(driverBaseApi.post('/v1/consulting/review', review)),
};
