import type { OpenParams } from '@/core/navigation';

export type NewCarRequestRoutes = {
  NewCarChoiceGrade: OpenParams;
  NewCarChoiceColor: OpenParams;
  NewCarApplicationComplete: OpenParams;
  NewCarPurchaseSelectBrand: OpenParams;
  NewCarPurchaseSelectModel: OpenParams;
  NewCarPurchaseSelectOption: OpenParams;
  NewCarPurchaseInputApplyForm: OpenParams;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NewCarRequestRoutes {}
  }
}
