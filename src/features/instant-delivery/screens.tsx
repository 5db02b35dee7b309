import type { Screens } from '@/core/navigation';
import type { InstantDeliveryRoutes } from './routes';

export const instantDeliveryScreens: Screens<keyof InstantDeliveryRoutes> = {
  NewCarImmediatelyForm: { group: 'newCar', options: { title: '상담 신청 정보 입력' } },
  NewCarImmediatelyCar: { group: 'newCar', options: { title: '즉시출고' } },
  NewCarImmediatelyCarFAQ: { group: 'newCar', options: { title: '자주 묻는 질문' } },
  NewCarImmediatelyCarDetail: { group: 'newCar' },
};
