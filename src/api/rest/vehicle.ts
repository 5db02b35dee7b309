import { vehicleBaseApi } from '../clients';
import type { OwnerAndPlate, OwnerLookup, VehicleBrand, VehicleGrade, VehicleModel } from './vehicle.types';
import { list, path, readBody, record } from './wire';

/** More than any maker has, to get the whole lists. */
const ALL = { skip: 0, take: 10_000 };

export const vehicle = {
  getCarInfoByOwner: (params: OwnerAndPlate) =>
    readBody(vehicleBaseApi.get('/used-vehicles', { params }), { data: record<Partial<OwnerLookup>>() }),
  getCarDetailInfoByOwner: (params: OwnerAndPlate) => readBody(vehicleBaseApi.get('/used-vehicles/detail', { params })),
  getCarBrand: (makerId: number) =>
    readBody(vehicleBaseApi.get(path`/brands/${makerId}`), { data: record<VehicleBrand>('no') }),
  getEntireCarBrand: () => readBody(vehicleBaseApi.get('/brands'), { data: list<VehicleBrand>() }),
  getEntireCarModel: (makerId: number) =>
    readBody(vehicleBaseApi.get('/models', { params: { makerId, ...ALL, showAll: true } }), {
      data: list<VehicleModel>(),
    }),
  getEntireCarGrade: (modelId: number) =>
    readBody(vehicleBaseApi.get('/grades', { params: { modelId, ...ALL } }), { data: list<VehicleGrade>() }),
};
