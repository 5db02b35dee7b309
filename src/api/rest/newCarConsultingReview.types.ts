import type { ConsultingType, DateArray, Id } from './newCar.types';

export type NewCarConsultingReview = {
  consulting_review_id: number;
  /** The writer's account id. */
  account_id: Id;
  account_nm?: string | null;
  /** 0 or missing for a car in stock. */
  dealer_id?: number | null;
  /** 1 to 5. */
  score: number;
  detail?: string | null;
  create_dt: DateArray;
  /** "WAITING": to be checked by the operators; "REJECT": refused; others: published. */
  inspection_status: string;
};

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
