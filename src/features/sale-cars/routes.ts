import type { NewCarSaleCar, SaleType } from '@/api/rest/newCarSaleCar.types';

/** A car in stock, with the name and pictures of its model. */
export type SaleCarInfo = NewCarSaleCar & { model_name: string; model_img_path: string; brand_img_path: string };

/** `Immediately` in names: cars in stock, which can be delivered at once (즉시출고). */
export type SaleCarRoutes = {
  NewCarImmediatelyForm: { newCarSaleCarInfo: SaleCarInfo };
  NewCarImmediatelyCar: undefined;
  NewCarImmediatelyCarFAQ: undefined;
  /** Without parameters it shows the model of an advertising campaign. */
  NewCarImmediatelyCarDetail: { paymentType: SaleType; modelId: number } | undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends SaleCarRoutes {}
  }
}
