import { driverBaseApi } from '../clients';
import type { NewCarSaleCar, NewCarSaleCarModel, SaleCarListParams, SaleCarModelParams } from './newCarSaleCar.types';
import { payload, REPEATED_KEYS } from './wire';

/** Cars for immediate delivery. */
export const newCarSaleCar = {
  getNewCarSaleCarList: (params: SaleCarListParams) =>
    payload<NewCarSaleCarModel[]>(driverBaseApi.get('/v1/saleCar/model', { params, paramsSerializer: REPEATED_KEYS })),
  /** One model, still as a list. */
  getNewCarSaleCarDetail: (params: SaleCarModelParams) =>
    payload<NewCarSaleCarModel[]>(driverBaseApi.get('/v1/saleCar/model', { params })),
  getNewCarSaleCarDetailList: (params: SaleCarModelParams) =>
    payload<NewCarSaleCar[]>(driverBaseApi.get('/v1/saleCar', { params })),
};
