import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '../clients';
import { queryKeyRegistry } from '../queryKeys';
import { REQUEST_PATH } from '../requestPath';
import { list, text } from '../rest/shapes';
import { path, readBody } from '../rest/wire';
import { type InstantDeliveryConsultingBody, instantDeliveryCar } from './instantDelivery.types';

type Car = { id?: number | string };

export const applyInstantDeliveryApi = {
  getCarList: () => readBody(kavrinUrl.get('/instant-delivery-cars'), list(instantDeliveryCar)),
  getCarDetail: ({ id }: Car) => readBody(kavrinUrl.get(path`/instant-delivery-cars/${id}`), instantDeliveryCar),
  /** The new request's id may come as text. */
  postConsulting: (request: InstantDeliveryConsultingBody) =>
    readBody(kavrinUrl.post('consultings/instant-delivery-car', request), { consulting_request_id: text }),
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
