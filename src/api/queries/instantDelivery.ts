import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '../clients';
import { queryKeyRegistry } from '../queryKeys';
import { REQUEST_PATH } from '../requestPath';
import { body, path } from '../rest/wire';
import type { InstantDeliveryCar, InstantDeliveryConsultingBody } from './instantDelivery.types';

type Car = { id?: number | string };

export const applyInstantDeliveryApi = {
  getCarList: () => body<InstantDeliveryCar[]>(kavrinUrl.get('/instant-delivery-cars')),
  getCarDetail: ({ id }: Car) => body<InstantDeliveryCar>(kavrinUrl.get(path`/instant-delivery-cars/${id}`)),
  /** The new request's id may come as text. */
  postConsulting: (request: InstantDeliveryConsultingBody) =>
    body<{ consulting_request_id: number | string }>(kavrinUrl.post('consultings/instant-delivery-car', request)),
};

const keys = queryKeyRegistry.applyInstantDelivery;

export const applyInstantDeliveryQuery = {
  getCarList: () =>
    queryOptions({
      queryKey: [keys.getCarList],
      queryFn: () => applyInstantDeliveryApi.getCarList(),
    }),
  getCarDetail: (car: Car) =>
    queryOptions({
      queryKey: [keys.getCarDetail, car],
      queryFn: () => applyInstantDeliveryApi.getCarDetail(car),
      enabled: Boolean(car.id),
    }),
  applyConsulting: () => ({
    mutationFn: (request: InstantDeliveryConsultingBody) =>
      applyInstantDeliveryApi.postConsulting({ ...request, ...REQUEST_PATH }),
  }),
};
