import { vehicleBaseApi } from '../clients';
import type { OwnerAndPlate, OwnerLookup, VehicleBrand, VehicleGrade, VehicleModel } from './vehicle.types';
import { body, list, path, record } from './wire';

/** More than any maker has, to get the whole lists. */
const ALL = { skip: 0, take: 10_000 };

export const vehicle = {
  getCarInfoByOwner: (params: OwnerAndPlate) =>
    body(vehicleBaseApi.get('/used-vehicles', { params }), { data: record<Partial<OwnerLookup>>() }),
  getCarDetailInfoByOwner: (params: OwnerAndPlate) => body(vehicleBaseApi.get('/used-vehicles/detail', { params })),
  getCarBrand: (makerId: number) =>
    body(vehicleBaseApi.get(path`/brands/${makerId}`), { data: record<VehicleBrand>('no') }),
  getEntireCarBrand: () => body(vehicleBaseApi.get('/brands'), { data: list<VehicleBrand>() }),
  getEntireCarModel: (makerId: number) =>
    body(vehicleBaseApi.get('/models', { params: { makerId, ...ALL, showAll: true } }), { data: list<VehicleModel>() }),
  getEntireCarGrade: (modelId: number) =>
    body(vehicleBaseApi.get('/grades', { params: { modelId, ...ALL } }), { data: list<VehicleGrade>() }),
};
