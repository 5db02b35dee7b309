import { newPlatformBaseApi } from '../clients';
import { body } from './wire';

export const ineosGrenadier = {
  postIneosGrenadierEvent: () => body(newPlatformBaseApi.post('/v2/driver/event')),
};
