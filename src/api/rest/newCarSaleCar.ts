import { driverBaseApi } from '../clients';
import {
  newCarSaleCarModel,
  type SaleCarListParams,
  type SaleCarModelParams,
  newCarSaleCar as saleCar,
} from './newCarSaleCar.types';
import { rows } from './shapes';
import { REPEATED_KEYS, readPayload } from './wire';

const models = rows(newCarSaleCarModel);

/** Cars in stock, grouped by model. */
export const newCarSaleCar = {
  /** The models of which a car is in stock. */
  getNewCarSaleCarList: (params: SaleCarListParams) =>
    readPayload(driverBaseApi.get('/v1/saleCar/model', { params, paramsSerializer: REPEATED_KEYS }), models),
  /** One of these models, as a list of one. */
  getNewCarSaleCarDetail: (params: SaleCarModelParams) =>
    readPayload(driverBaseApi.get('/v1/saleCar/model', { params }), models),
  /** The model's cars. */
  getNewCarSaleCarDetailList: (params: SaleCarModelParams) =>
    readPayload(driverBaseApi.get('/v1/saleCar', { params }), rows(saleCar)),
};
