import { useQuery } from '@tanstack/react-query';
import { platformBaseUrl } from '@/api/clients';
import { queryKeyRegistry } from '@/api/queryKeys';
import { number } from '@/api/rest/shapes';
import { readBody } from '@/api/rest/wire';

/** Today's average fuel price in won, of the given province or of the whole country. */
export const useGasAveragePrice = (params?: { sidoNm: string }) =>
  useQuery({
    queryKey: [queryKeyRegistry.GAS_AVERAGE_PRICE, params],
    queryFn: () =>
      readBody(platformBaseUrl.get('/v2/driver/opinet-price/average', { params }), {
        payload: { price: number },
      }),
  });
