import { queryOptions } from '@tanstack/react-query';
import { queryKeyRegistry } from '@/api/queryKeys';
import type { Id } from '@/api/rest/newCar.types';
import { curationApi } from './curationApi';

const { curation: curationKey } = queryKeyRegistry;

export const curationQuery = {
  getCurationList: () =>
    queryOptions({ queryKey: [curationKey.getCurationList], queryFn: curationApi.getCurationList }),
  getCurationDetail: (params: { id: Id }) =>
    queryOptions({
      queryKey: [curationKey.getCurationDetail, params],
      queryFn: () => curationApi.getCurationDetail(params),
    }),
};
