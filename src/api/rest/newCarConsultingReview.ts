import { contentsBaseApi, driverBaseApi } from '../clients';
import type { ApiPayloadEnvelope, PayloadPage } from '../envelopes';
import type {
  ConsultingReviewBody,
  ConsultingReviewParams,
  NewCarConsultingReview,
} from './newCarConsultingReview.types';
import { body, path, payload } from './wire';

/** Reviews of dealers. */
export const newCarConsultingReview = {
  getConsultingReviewList: (params: ConsultingReviewParams) =>
    body<ApiPayloadEnvelope<PayloadPage<NewCarConsultingReview>>>(
      contentsBaseApi.get('/v1/consulting/review', { params }),
    ),
  deleteConsultingReview: (id: number) => body<unknown>(contentsBaseApi.delete(path`/v1/consulting/review/${id}`)),
  postConsultingReview: (review: ConsultingReviewBody) =>
    payload<unknown>(driverBaseApi.post('/v1/consulting/review', review)),
};
