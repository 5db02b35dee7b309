import type { OpenParams } from '@/core/navigation';

export type InstantDeliveryRoutes = {
  NewCarImmediatelyForm: OpenParams;
  NewCarImmediatelyCar: OpenParams;
  NewCarImmediatelyCarFAQ: OpenParams;
  NewCarImmediatelyCarDetail: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends InstantDeliveryRoutes {}
  }
}
