import { newPlatformBaseApi } from '../clients';
import { body } from './wire';

export const ineosGrenadier = {
  /** An event of this off-road car: part of the service, sent by no screen yet. */
  postIneosGrenadierEvent: () => body(newPlatformBaseApi.post('/v2/driver/event')),
};
