import { loadProfile } from '@/api/queries/profile';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { newCar } from '@/api/rest/newCar';
import type { Id, SuggestionConsultingBody } from '@/api/rest/newCar.types';
import { newCarConsultingReview } from '@/api/rest/newCarConsultingReview';
import type { ConsultingReviewBody } from '@/api/rest/newCarConsultingReview.types';
import { orGone, type Write } from '@/api/write';

/** Consultations carry their reviews. */
const reviewed = [
  keys.CONSULTING_REVIEW_LIST,
  keys.NEW_CAR_CONSULTING_REQUEST_LIST,
  keys.NEW_CAR_CONSULTING_REQUEST_DETAIL,
];

/** By the review's id. */
export const deletingReview: Write<number, unknown> = {
  send: (id) => orGone(newCarConsultingReview.deleteConsultingReview(id)),
  refreshes: reviewed,
};

export const writingReview: Write<ConsultingReviewBody, unknown> = {
  send: newCarConsultingReview.postConsultingReview,
  find: async ({ consulting_request_id }) => {
    const { consulting_review_response_dto } = await newCar.getConsultingRequestDetail({ consulting_request_id });
    return consulting_review_response_dto ?? undefined;
  },
  refreshes: reviewed,
};

type Change = { matchingRequestId: Id; matchingStatus: 'COMPLETE' | 'RETRY' };

/** Stops the quotes of a request, or asks for them again. */
export const changingRequest: Write<Change, unknown> = {
  send: newCar.updateMatchingRequest,
  find: async ({ matchingRequestId, matchingStatus }) => {
    const { accountId } = await loadProfile();
    const { payload } = await newCar.getMatchingRequestDetail({ accountId, matchingRequestId });
    return payload.matching_status === matchingStatus || undefined;
  },
  refreshes: [keys.NEW_CAR_MATCHING_REQUEST_DETAIL, keys.NEW_CAR_MATCHING_REQUEST_LIST],
};

/** Asks a dealer to call about their quote. */
export const consultingQuote: Write<SuggestionConsultingBody, unknown> = {
  send: newCar.postConsultingRequest,
  find: async ({ matching_suggestion_id }) => {
    const { consulting_status } = await newCar.getMatchingSuggestionDetail({ matching_suggestion_id });
    return consulting_status ?? undefined;
  },
  refreshes: [
    keys.NEW_CAR_CONSULTING_REQUEST_LIST,
    keys.NEW_CAR_SUGGESTION_DETAIL,
    keys.NEW_CAR_MATCHING_SUGGESTION_LIST,
  ],
};
