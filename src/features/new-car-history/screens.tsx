import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { Screens } from '@/core/navigation';
import type { NewCarHistoryRoutes } from './routes';
import { NewCarHistoryHeader } from './tabs/NewCarHistoryHeader';

export const newCarHistoryScreens: Screens<keyof NewCarHistoryRoutes> = {
  NewCarDealerDetail: {
    group: 'newCar',
    needsNumbers: ['dealerId'],
    load: () => import('./reviews/NewCarDealerDetailScreen'),
  },
  NewCarConsultingReviewWriteScreen: {
    group: 'newCar',
    needsNumbers: ['consultingRequestId'],
    load: () => import('./reviews/NewCarConsultingReviewWriteScreen'),
  },
  NewCarConsultingScoreSelectScreen: {
    group: 'newCar',
    needsNumbers: ['consultingId'],
    load: () => import('./reviews/NewCarConsultingScoreSelectScreen'),
  },
  NewCarConsultingReviewCompleteScreen: {
    group: 'newCar',
    load: () => import('./reviews/NewCarConsultingReviewCompleteScreen'),
    needs: ['isComplete'],
  },
  NewCarMatchingHistoryDetail: {
    group: 'newCar',
    options: HEADER_NONE_OPTION,
    needsNumbers: ['matchingRequestId'],
    load: () => import('./quotes/NewCarMatchingHistoryDetailScreen'),
  },
  NewCarMatchingRequestRetry: {
    group: 'newCar',
    options: { title: '견적 다시 받기' },
    needsNumbers: ['matchingRequestId'],
    load: () => import('./retry/NewCarMatchingRequestRetryScreen'),
  },
  NewCarMatchingSuggestionDetail: {
    group: 'newCar',
    options: { title: '견적 상세' },
    needsNumbers: ['matchingSuggestionId'],
    load: () => import('./suggestion/NewCarMatchingSuggestionDetailScreen'),
  },
  NewCarConsultingComplete: {
    group: 'newCar',
    load: () => import('./consulting/NewCarConsultingCompleteScreen'),
    needs: ['isComplete'],
  },
  NewCarMatchingRequestRetryComplete: {
    group: 'newCar',
    load: () => import('./retry/NewCarMatchingRequestRetryCompleteScreen'),
    needs: ['isComplete'],
  },
  NewCarConsultingHistoryDetail: {
    group: 'newCar',
    options: { title: '상담내역 상세' },
    needsNumbers: ['consultingRequestId'],
    load: () => import('./consulting/NewCarConsultingHistoryDetailScreen'),
  },
  NewCarMyReview: {
    group: 'newCar',
    options: { title: '후기관리' },
    load: () => import('./reviews/NewCarMyReviewScreen'),
  },
  NewCarTermsOfUse: {
    group: 'newCar',
    needs: ['source'],
    load: () => import('./terms/NewCarTermsOfUseScreen'),
  },
  NewCarSurveyEvent: {
    group: 'newCar',
    options: HEADER_NONE_OPTION,
    load: () => import('./survey/NewCarSurveyEventScreen'),
  },
  NewCarHistoryTab: {
    options: { header: (props) => <NewCarHistoryHeader {...props} /> },
    load: () => import('./tabs/NewCarHistoryTabNavigationContainer'),
  },
};
