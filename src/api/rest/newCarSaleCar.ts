import { driverBaseApi } from '../clients';
import type { NewCarSaleCar, NewCarSaleCarModel, SaleCarListParams, SaleCarModelParams } from './newCarSaleCar.types';
import { REPEATED_KEYS, readPayload, rows } from './wire';

const models = rows<NewCarSaleCarModel>();

/** Cars for immediate delivery. */
export const newCarSaleCar = {
  getNewCarSaleCarList: (params: SaleCarListParams) =>
    readPayload(driverBaseApi.get('/v1/saleCar/model', { params, paramsSerializer: REPEATED_KEYS }), models),
  /** A single model, in a list. */
  getNewCarSaleCarDetail: (params: SaleCarModelParams) =>
    readPayload(driverBaseApi.get('/v1/saleCar/model', { params }), models),
  getNewCarSaleCarDetailList: (params: SaleCarModelParams) =>
    readPayload(driverBaseApi.get('/v1/saleCar', { params }), rows<NewCarSaleCar>()),
};
