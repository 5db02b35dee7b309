import { queryOptions } from '@tanstack/react-query';
import { kavrinUrl } from '@/api/clients';
import { instantDeliveryCar } from '@/api/queries/instantDelivery.types';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { Id } from '@/api/rest/newCar.types';
import { list } from '@/api/rest/shapes';
import { path, readBody } from '@/api/rest/wire';

type ListFilter = { brandId: number; modelId: number };

/** The cars of the promoted model that are on offer. */
export const specialApi = {
  getSpecialCarList: (params: ListFilter) =>
    readBody(kavrinUrl.get('/special-cars', { params }), list(instantDeliveryCar)),
  getSpecialCarDetail: ({ id }: { id: Id }) => readBody(kavrinUrl.get(path`/special-cars/${id}`), instantDeliveryCar),
};

const { specialCars: keys } = queryKeyRegistry;

export const specialQuery = {
  getSpecialCarList: (params: ListFilter) =>
    queryOptions({ queryKey: [keys.getSpecialCarList, params], queryFn: () => specialApi.getSpecialCarList(params) }),
  getSpecialCarDetail: (car: { id: Id }) =>
    queryOptions({ queryKey: [keys.getSpecialCarDetail, car], queryFn: () => specialApi.getSpecialCarDetail(car) }),
};
