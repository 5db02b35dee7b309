import { driverBaseApi } from '../clients';
import type { NewCarSaleCar, NewCarSaleCarModel, SaleCarListParams, SaleCarModelParams } from './newCarSaleCar.types';
import { list, REPEATED_KEYS, readPayload } from './wire';

const models = list<NewCarSaleCarModel>();

/** Cars for immediate delivery. */
export const newCarSaleCar = {
  getNewCarSaleCarList: (params: SaleCarListParams) =>
    readPayload(driverBaseApi.get('/v1/saleCar/model', { params, paramsSerializer: REPEATED_KEYS }), models),
  /** A single model, in a list. */
  getNewCarSaleCarDetail: (params: SaleCarModelParams) =>
    readPayload(driverBaseApi.get('/v1/saleCar/model', { params }), models),
  getNewCarSaleCarDetailList: (params: SaleCarModelParams) =>
    readPayload(driverBaseApi.get('/v1/saleCar', { params }), list<NewCarSaleCar>()),
};
