import type { ConsultingType, Id } from './newCar.types';
import { dateArray, label, number, optional, type Reply, sum, text } from './shapes';

export const newCarConsultingReview = {
  consulting_review_id: number,
  /** The writer's account id. */
  account_id: optional(number),
  account_nm: optional(text),
  /** 0 or missing for a car in stock. */
  dealer_id: optional(number),
  /** 1 to 5. */
  score: sum,
  detail: optional(text),
  create_dt: optional(dateArray),
  /** "WAITING": to be checked by the operators; "REJECT": refused; others: published. */
  inspection_status: label,
};
export type NewCarConsultingReview = Reply<typeof newCarConsultingReview>;

/** Pages count from 0; `sort` as "create_dt,desc". */
export type ConsultingReviewParams = {
  page: number;
  sort: string;
  size: number;
  dealer_id?: number;
  account_id?: number;
};

export type ConsultingReviewBody = {
  consulting_request_id: Id;
  review_type: ConsultingType;
  account_id: number;
  dealer_id: number;
  /** 1 to 5. */
  score: number;
  /** Empty, or 10 to 100 characters. */
  detail: string;
};
