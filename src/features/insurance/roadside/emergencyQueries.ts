import { queryOptions, useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { retryUpTo } from '@/api/queryClient';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import type { SponsoredEmergencyRequest } from '@/api/rest/insuranceSponsoredEmergency.types';
import type { Write } from '@/api/write';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';

const { insuranceSponsoredEmergency } = kavrinApi;

/** Without a car nothing is asked. */
const ofCar = (vehicleId = 0) => ({ vehicle_id: vehicleId });

export const emergencyCountQuery = (vehicleId?: number) =>
  queryOptions({
    queryKey: [keys.MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT, vehicleId],
    queryFn: () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyCount(ofCar(vehicleId)),
    // The request waits for it, and can do without.
    retry: retryUpTo(1),
    enabled: !!vehicleId,
  });

/** What was asked for with one car. */
export const useInsuranceSponsoredEmergency = (vehicleId?: number) =>
  useQuery({
    queryKey: [keys.MY_SPONSORED_INSURANCE_EMERGENCY_INFO, vehicleId],
    queryFn: () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo(ofCar(vehicleId)),
    enabled: !!vehicleId,
  });

/** Minutes in which the same request counts as the one whose answer was lost. */
const RECENT = 10;

/** Of the answer only what is read. */
type Answer = { payload: { szRetCode: string; szMsgType?: string } };

export const dispatch: Write<SponsoredEmergencyRequest, Answer> = {
  send: insuranceSponsoredEmergency.postInsuranceSponsoredEmergency,
  alike: async ({ vehicle_id, request_code }) => {
    const { req_list } = await insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id });
    const same = req_list.filter((one) => String(one.request_code) === request_code);
    return same.map(({ call_date }) => ({ id: call_date, reply: { payload: { szRetCode: '1' } } }));
  },
  /** Two tow trucks would be worse than one that comes late. */
  find: async ({ vehicle_id, request_code }) => {
    const { req_list } = await insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id });
    const isOnItsWay = req_list.some(
      (one) => String(one.request_code) === request_code && dayjs(now()).diff(one.call_date, 'minute') < RECENT,
    );
    return isOnItsWay ? { payload: { szRetCode: '1' } } : undefined;
  },
  changes: ['dispatch'],
};
