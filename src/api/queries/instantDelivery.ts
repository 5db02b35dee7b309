import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '../clients';
import { queryKeyRegistry } from '../queryKeys';
import { REQUEST_PATH } from '../requestPath';
import { list, path, readBody, record } from '../rest/wire';
import type { InstantDeliveryCar, InstantDeliveryConsultingBody } from './instantDelivery.types';

type Car = { id?: number | string };

export const instantDeliveryCar = record<InstantDeliveryCar>('brand', 'model', 'grade');

export const applyInstantDeliveryApi = {
  getCarList: () => readBody(kavrinUrl.get('/instant-delivery-cars'), list<InstantDeliveryCar>()),
  getCarDetail: ({ id }: Car) => readBody(kavrinUrl.get(path`/instant-delivery-cars/${id}`), instantDeliveryCar),
  /** The new request's id may come as text. */
  postConsulting: (request: InstantDeliveryConsultingBody) =>
    readBody(
      kavrinUrl.post('consultings/instant-delivery-car', request),
      record<{ consulting_request_id: number | string }>('consulting_request_id'),
    ),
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
