import { vehicleBaseApi } from '../clients';
import { list, listOrNull, optional } from './shapes';
import { type OwnerAndPlate, ownerLookup, vehicleBrand, vehicleGrade, vehicleModel } from './vehicle.types';
import { path, readBody } from './wire';

/** Loads whole lists: no maker has so many models. */
const WHOLE_LIST = { skip: 0, take: 10_000 };

export const vehicle = {
  getCarInfoByOwner: (params: OwnerAndPlate) =>
    // The state's registry may take longer than our own servers.
    readBody(vehicleBaseApi.get('/used-vehicles', { params, timeout: 45_000 }), { data: optional(ownerLookup) }),
  getCarDetailInfoByOwner: (params: OwnerAndPlate) => readBody(vehicleBaseApi.get('/used-vehicles/detail', { params })),
  getCarBrand: (makerId: number) =>
    readBody(vehicleBaseApi.get(path`/brands/${makerId}`), {
      data: { logoImage: vehicleBrand.logoImage, cho: vehicleBrand.cho },
    }),
  getEntireCarBrand: () => readBody(vehicleBaseApi.get('/brands'), { data: list(vehicleBrand) }),
  getEntireCarModel: (makerId: number) =>
    readBody(vehicleBaseApi.get('/models', { params: { makerId, ...WHOLE_LIST, showAll: true } }), {
      data: listOrNull(vehicleModel),
    }),
  getEntireCarGrade: (modelId: number) =>
    readBody(vehicleBaseApi.get('/grades', { params: { modelId, ...WHOLE_LIST } }), { data: listOrNull(vehicleGrade) }),
};
