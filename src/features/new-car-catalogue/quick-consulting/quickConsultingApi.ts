import { kavrinUrl } from '@/api/clients';
import { REQUEST_PATH } from '@/api/requestPath';
import { readBody } from '@/api/rest/wire';

export type QuickConsultingRequest = {
  name: string;
  /** Digits only. */
  phone: string;
  purchaseMethod: 'PURCHASE' | 'RENTAL';
};

export const quickConsultingApi = {
  postConsulting: (request: QuickConsultingRequest) =>
    readBody(kavrinUrl.post('/quick-consultings', { ...request, ...REQUEST_PATH })),
};
