import { driverBaseApi } from '../clients';
import type { NewCarSaleCar, NewCarSaleCarModel, SaleCarListParams, SaleCarModelParams } from './newCarSaleCar.types';
import { list, payload, REPEATED_KEYS } from './wire';

const models = list<NewCarSaleCarModel>();

/** Cars for immediate delivery. */
export const newCarSaleCar = {
  getNewCarSaleCarList: (params: SaleCarListParams) =>
    payload(driverBaseApi.get('/v1/saleCar/model', { params, paramsSerializer: REPEATED_KEYS }), models),
  /** A single model, in a list. */
  getNewCarSaleCarDetail: (params: SaleCarModelParams) =>
    payload(driverBaseApi.get('/v1/saleCar/model', { params }), models),
  getNewCarSaleCarDetailList: (params: SaleCarModelParams) =>
    payload(driverBaseApi.get('/v1/saleCar', { params }), list<NewCarSaleCar>()),
};
