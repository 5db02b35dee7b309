import type { Screens } from '@/core/navigation';
import type { SaleCarRoutes } from './routes';

export const saleCarScreens: Screens<keyof SaleCarRoutes> = {
  NewCarImmediatelyForm: {
    group: 'newCar',
    options: { title: '상담 신청 정보 입력' },
    load: () => import('./form/NewCarImmediatelyFormScreen'),
    needs: ['newCarSaleCarInfo'],
  },
  NewCarImmediatelyCar: {
    group: 'newCar',
    options: { title: '즉시출고' },
    load: () => import('./models/NewCarImmediatelyCarScreen'),
  },
  NewCarImmediatelyCarFAQ: {
    group: 'newCar',
    options: { title: '자주 묻는 질문' },
    load: () => import('./faq/NewCarImmediatelyCarFAQScreen'),
  },
  NewCarImmediatelyCarDetail: { group: 'newCar', load: () => import('./cars/NewCarImmediatelyCarDetailScreen') },
};
