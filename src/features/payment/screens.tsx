import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { Screens } from '@/core/navigation';
import type { PaymentRoutes } from './routes';

export const paymentScreens: Screens<keyof PaymentRoutes> = {
  GNBPaymentMethod: {
    group: 'gnb',
    options: HEADER_NONE_OPTION,
    load: () => import('./cards/GNBPaymentMethodScreen'),
  },
  GNBPaymentPoint: {
    group: 'gnb',
    options: { title: '카브린 포인트' },
    load: () => import('./points/GNBPaymentPointScreen'),
  },
  GNBPaymentCouponList: {
    group: 'gnb',
    options: { title: '쿠폰함' },
    load: () => import('./coupons/GNBPaymentCouponListScreen'),
  },
  GNBPaymentDisappearPoint: {
    group: 'gnb',
    options: { title: '소멸 예정 포인트' },
    load: () => import('./points/GNBPaymentDisappearPointScreen'),
  },
  GNBPaymentAddCard: { group: 'gnb', load: () => import('./earlier-card/GNBPaymentAddCardScreen') },
  EditPaymentMethod: { group: 'payment', load: () => import('./cards/EditPaymentMethodScreen') },
  RegisterPaymentMethodInput: {
    group: 'payment',
    load: () => import('./registration/RegisterPaymentMethodInputScreen'),
  },
  SelectPaymentMethod: {
    group: 'payment',
    load: () => import('./selection/SelectPaymentMethodScreen'),
    needs: ['onSubmit'],
    needsNumbers: ['paymentAmount'],
  },
  AutomationOcr: {
    group: 'payment',
    load: () => import('./scanner/AutomationOcrScreen'),
    needs: ['isPermissionGranted'],
  },
};
