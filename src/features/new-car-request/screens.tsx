import type { Screens } from '@/core/navigation';
import type { NewCarRequestRoutes } from './routes';

// The parameters that the steps need: everything that the user has chosen in the steps before.
const BRAND = ['selectedBrand'] as const;
const MODEL = [...BRAND, 'selectedModel'] as const;
const GRADE = [...MODEL, 'selectedGrade'] as const;
const COLOR = [...GRADE, 'selectedExternalColor'] as const;

export const newCarRequestScreens: Screens<keyof NewCarRequestRoutes> = {
  NewCarPurchaseSelectBrand: { group: 'newCarPurchase', load: () => import('./brand/SelectBrand') },
  NewCarPurchaseSelectModel: { group: 'newCarPurchase', needs: BRAND, load: () => import('./model/SelectModel') },
  NewCarChoiceGrade: { group: 'newCar', needs: MODEL, load: () => import('./grade/NewCarChoiceGradeScreen') },
  NewCarChoiceColor: { group: 'newCar', needs: GRADE, load: () => import('./color/NewCarChoiceColorScreen') },
  NewCarPurchaseSelectOption: { group: 'newCarPurchase', needs: COLOR, load: () => import('./option/SelectOption') },
  NewCarPurchaseInputApplyForm: { group: 'newCarPurchase', needs: COLOR, load: () => import('./form/InputApplyForm') },
  NewCarApplicationComplete: {
    group: 'newCar',
    needs: ['isComplete'],
    load: () => import('./result/NewCarApplicationCompleteScreen'),
  },
};
