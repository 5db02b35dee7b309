import { newPlatformBaseApi } from '../clients';
import { body } from './wire';

export const ineosGrenadier = {
  postIneosGrenadierEvent: () => body<unknown>(newPlatformBaseApi.post('/v2/driver/event')),
};
