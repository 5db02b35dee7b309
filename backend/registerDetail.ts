import type { ApiDataEnvelope } from '@/api/envelopes';
import type { OwnerLookup } from '@/api/rest/vehicle.types';
import { lookUp } from './my-car/registry';
import { get } from './route';

/** The state's register asked for all it knows of a car, which is here no more than the short answer has. */
export const registerDetailRoutes = [
  get('/api/vehicle/v1/used-vehicles/detail', ({ me, query }): ApiDataEnvelope<OwnerLookup> => {
    me();
    return { data: lookUp(query.carNumber, query.owner) };
  }),
];
