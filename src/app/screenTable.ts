import type { RouteName, Screens } from '@/core/navigation';
import { accountScreens } from '@/features/account/screens';
import { carManageScreens } from '@/features/car-manage/screens';
import { chauffeurScreens } from '@/features/chauffeur/screens';
import { contentsScreens } from '@/features/contents/screens';
import { damageEstimateScreens } from '@/features/damage-estimate/screens';
import { expenditureScreens } from '@/features/expenditure/screens';
import { insuranceScreens } from '@/features/insurance/screens';
import { menuScreens } from '@/features/menu/screens';
import { myCarScreens } from '@/features/my-car/screens';
import { nearbyScreens } from '@/features/nearby/screens';
import { newCarCatalogueScreens } from '@/features/new-car-catalogue/screens';
import { newCarHistoryScreens } from '@/features/new-car-history/screens';
import { newCarRequestScreens } from '@/features/new-car-request/screens';
import { paymentScreens } from '@/features/payment/screens';
import { saleCarScreens } from '@/features/sale-cars/screens';

export type FeatureRoute = Exclude<RouteName, 'Splash' | 'Gallery' | 'MainBottomTab'>;

/** The screens of all features. A route without a row fails the type check here. */
export const screenTable: Screens<FeatureRoute> = {
  ...accountScreens,
  ...carManageScreens,
  ...chauffeurScreens,
  ...contentsScreens,
  ...damageEstimateScreens,
  ...expenditureScreens,
  ...menuScreens,
  ...saleCarScreens,
  ...insuranceScreens,
  ...myCarScreens,
  ...nearbyScreens,
  ...newCarCatalogueScreens,
  ...newCarHistoryScreens,
  ...newCarRequestScreens,
  ...paymentScreens,
};
