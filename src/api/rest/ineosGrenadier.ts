import { newPlatformBaseApi } from '../clients';
import { readBody } from './wire';

export const ineosGrenadier = {
  /** An event of this off-road car: part of the service, sent by no screen yet. */
  postIneosGrenadierEvent: () => readBody(newPlatformBaseApi.post('/v2/driver/event')),
};
