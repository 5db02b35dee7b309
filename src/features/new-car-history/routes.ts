import type { OpenParams } from '@/core/navigation';

export type NewCarHistoryRoutes = {
  NewCarDealerDetail: OpenParams;
  NewCarConsultingReviewWriteScreen: OpenParams;
  NewCarConsultingScoreSelectScreen: OpenParams;
  NewCarConsultingReviewCompleteScreen: OpenParams;
  NewCarMatchingHistoryDetail: OpenParams;
  NewCarMatchingRequestRetry: OpenParams;
  NewCarMatchingSuggestionDetail: OpenParams;
  NewCarConsultingComplete: OpenParams;
  NewCarMatchingRequestRetryComplete: OpenParams;
  NewCarConsultingHistoryDetail: OpenParams;
  NewCarMyReview: OpenParams;
  NewCarTermsOfUse: OpenParams;
  NewCarSurveyEvent: OpenParams;
  NewCarHistoryTab: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NewCarHistoryRoutes {}
  }
}
