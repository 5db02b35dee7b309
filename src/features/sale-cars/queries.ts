import { queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { newCarSaleCar } from '@/api/rest/newCarSaleCar';
import type { SaleCarModelParams, SaleType } from '@/api/rest/newCarSaleCar.types';

const LIST_KEYS = {
  LEASE_RENT: keys.NEW_CAR_SALE_CAR_LEASE_RENT_LIST,
  INSTALLMENT_PAY_IN_FULL: keys.NEW_CAR_SALE_CAR_INSTALLMENT_PAY_IN_FULL_LIST,
};

export const saleModelsQuery = (sale_type: SaleType, sort: string | readonly string[]) =>
  queryOptions({
    queryKey: [LIST_KEYS[sale_type], sort],
    queryFn: () => newCarSaleCar.getNewCarSaleCarList({ sale_type, sort }),
  });

/** `data` is `null` for a model that is no longer on offer. */
export const saleModelQuery = (model: SaleCarModelParams) =>
  queryOptions({
    queryKey: [keys.NEW_CAR_SALE_CAR_DETAIL, model.model_id, model.sale_type],
    queryFn: () => newCarSaleCar.getNewCarSaleCarDetail(model),
    select: ([firstModel]) => firstModel ?? null,
  });

export const saleCarsQuery = (model: SaleCarModelParams) =>
  queryOptions({
    queryKey: [keys.NEW_CAR_SALE_CAR_DETAIL_LIST, model.model_id, model.sale_type],
    queryFn: () => newCarSaleCar.getNewCarSaleCarDetailList(model),
  });
