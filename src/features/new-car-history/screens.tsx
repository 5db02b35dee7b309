import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { Screens } from '@/core/navigation';
import { NewCarHistoryHeader } from './NewCarHistoryHeader';
import type { NewCarHistoryRoutes } from './routes';

export const newCarHistoryScreens: Screens<keyof NewCarHistoryRoutes> = {
  NewCarDealerDetail: { group: 'newCar' },
  NewCarConsultingReviewWriteScreen: { group: 'newCar' },
  NewCarConsultingScoreSelectScreen: { group: 'newCar' },
  NewCarConsultingReviewCompleteScreen: { group: 'newCar' },
  NewCarMatchingHistoryDetail: { group: 'newCar', options: HEADER_NONE_OPTION },
  NewCarMatchingRequestRetry: { group: 'newCar', options: { title: '견적 다시 받기' } },
  NewCarMatchingSuggestionDetail: { group: 'newCar', options: { title: '견적 상세' } },
  NewCarConsultingComplete: { group: 'newCar' },
  NewCarMatchingRequestRetryComplete: { group: 'newCar' },
  NewCarConsultingHistoryDetail: { group: 'newCar', options: { title: '상담내역 상세' } },
  NewCarMyReview: { group: 'newCar', options: { title: '후기관리' } },
  NewCarTermsOfUse: {
    group: 'newCar',
    needs: ['source'],
    load: () => import('./terms/NewCarTermsOfUseScreen'),
  },
  NewCarSurveyEvent: { group: 'newCar', options: HEADER_NONE_OPTION },
  NewCarHistoryTab: { options: { header: (props) => <NewCarHistoryHeader {...props} /> } },
};
