import { vehicleBaseApi } from '../clients';
import type { ApiDataEnvelope } from '../envelopes';
import type { OwnerAndPlate, OwnerLookup, VehicleBrand, VehicleGrade, VehicleModel } from './vehicle.types';
import { body, path } from './wire';

/** More than any maker has: the lists come whole. */
const ALL = { skip: 0, take: 10_000 };

export const vehicle = {
  getCarInfoByOwner: (params: OwnerAndPlate) =>
    body<ApiDataEnvelope<OwnerLookup>>(vehicleBaseApi.get('/used-vehicles', { params })),
  getCarDetailInfoByOwner: (params: OwnerAndPlate) =>
    body<unknown>(vehicleBaseApi.get('/used-vehicles/detail', { params })),
  getCarBrand: (makerId: number) => body<ApiDataEnvelope<VehicleBrand>>(vehicleBaseApi.get(path`/brands/${makerId}`)),
  getEntireCarBrand: () => body<ApiDataEnvelope<VehicleBrand[]>>(vehicleBaseApi.get('/brands')),
  getEntireCarModel: (makerId: number) =>
    body<ApiDataEnvelope<VehicleModel[]>>(
      vehicleBaseApi.get('/models', { params: { makerId, ...ALL, showAll: true } }),
    ),
  getEntireCarGrade: (modelId: number) =>
    body<ApiDataEnvelope<VehicleGrade[]>>(vehicleBaseApi.get('/grades', { params: { modelId, ...ALL } })),
};
