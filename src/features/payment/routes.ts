import type { OpenParams } from '@/core/navigation';

export type PaymentRoutes = {
  GNBPaymentMethod: OpenParams;
  GNBPaymentPoint: OpenParams;
  GNBPaymentCouponList: OpenParams;
  GNBPaymentDisappearPoint: OpenParams;
  GNBPaymentAddCard: OpenParams;
  EditPaymentMethod: OpenParams;
  RegisterPaymentMethodInput: OpenParams;
  SelectPaymentMethod: OpenParams;
  AutomationOcr: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PaymentRoutes {}
  }
}
