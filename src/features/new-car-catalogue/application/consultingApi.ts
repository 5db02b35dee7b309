import { kavrinUrl } from '@/api/clients';
import type { InstantDeliveryConsultingBody } from '@/api/queries/instantDelivery.types';
import { REQUEST_PATH } from '@/api/requestPath';
import { textOrNumber } from '@/api/rest/shapes';
import { readBody } from '@/api/rest/wire';

export const consultingApi = {
  /** Asks for a consultation about a car of the promoted model. The new request's id may come as text. */
  postSpecialCarApply: (request: InstantDeliveryConsultingBody) =>
    readBody(kavrinUrl.post('consultings/special-car', request), { id: textOrNumber }),
};

export const consultingQuery = {
  postSpecialCarApply: () => ({
    mutationFn: (request: InstantDeliveryConsultingBody) =>
      consultingApi.postSpecialCarApply({ ...request, ...REQUEST_PATH }),
  }),
};
