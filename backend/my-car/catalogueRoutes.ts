import type { ApiDataEnvelope } from '@/api/envelopes';
import type { OwnerLookup, VehicleBrand, VehicleGrade, VehicleModel } from '@/api/rest/vehicle.types';
import { httpError } from '../httpError';
import { get } from '../route';
import { brands, gradesOf, modelsOf } from './catalogue';
import { lookUp } from './registry';

/** Look-ups in the state's vehicle registry. The short and the detailed one have the same answer here. */
const registryRoutes = ['/api/vehicle/v1/used-vehicles', '/api/vehicle/v1/used-vehicles/detail'].map((path) =>
  get(path, ({ requireAccount, query }): ApiDataEnvelope<OwnerLookup> => {
    requireAccount();
    return { data: lookUp(query.carNumber, query.owner) };
  }),
);

export const catalogueRoutes = [
  get('/api/vehicle/v1/brands', (): ApiDataEnvelope<VehicleBrand[]> => ({ data: brands })),
  get('/api/vehicle/v1/brands/:id', ({ params }): ApiDataEnvelope<VehicleBrand> => {
    const brand = brands.find(({ no }) => no === Number(params.id));
    if (!brand) throw httpError(404, 'no such brand');
    return { data: brand };
  }),
  get(
    '/api/vehicle/v1/models',
    ({ query }): ApiDataEnvelope<VehicleModel[]> => ({
      data: modelsOf(Number(query.makerId)),
    }),
  ),
  get(
    '/api/vehicle/v1/grades',
    ({ query }): ApiDataEnvelope<VehicleGrade[]> => ({
      data: gradesOf(Number(query.modelId)),
    }),
  ),
  ...registryRoutes,
];
