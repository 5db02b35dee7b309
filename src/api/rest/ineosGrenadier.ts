import { newPlatformBaseApi } from '../clients';
import { readBody } from './wire';

export const ineosGrenadier = {
  /** An operation that the service offers for this off-road car. No screen calls it yet. */
  postIneosGrenadierEvent: () => readBody(newPlatformBaseApi.post('/v2/driver/event')),
};
