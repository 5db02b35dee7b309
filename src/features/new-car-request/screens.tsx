import type { Screens } from '@/core/navigation';
import type { NewCarRequestRoutes } from './routes';

export const newCarRequestScreens: Screens<keyof NewCarRequestRoutes> = {
  NewCarChoiceGrade: { group: 'newCar' },
  NewCarChoiceColor: { group: 'newCar' },
  NewCarApplicationComplete: { group: 'newCar', options: { gestureEnabled: false } },
  NewCarPurchaseSelectBrand: { group: 'newCarPurchase' },
  NewCarPurchaseSelectModel: { group: 'newCarPurchase' },
  NewCarPurchaseSelectOption: { group: 'newCarPurchase' },
  NewCarPurchaseInputApplyForm: { group: 'newCarPurchase' },
};
