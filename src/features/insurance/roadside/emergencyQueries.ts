import { queryOptions, useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { loadProfile } from '@/api/queries/profile';
import { retryUpTo } from '@/api/queryClient';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import type { SponsoredEmergencyRequest } from '@/api/rest/insuranceSponsoredEmergency.types';
import { isUnclear, needed, type Write } from '@/api/write';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';

const { insuranceSponsoredEmergency } = kavrinApi;

const ofCar = (vehicleId = 0) => ({ vehicle_id: vehicleId });

export const emergencyCountQuery = (vehicleId?: number) =>
  queryOptions({
    queryKey: [keys.MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT, vehicleId],
    queryFn: () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyCount(ofCar(vehicleId)),
    // The user cannot send a request before this has ended: one retry must do.
    retry: retryUpTo(1),
    enabled: !!vehicleId,
  });

/** The requests for roadside help for one car. */
export const useInsuranceSponsoredEmergency = (vehicleId?: number) =>
  useQuery({
    queryKey: [keys.MY_SPONSORED_INSURANCE_EMERGENCY_INFO, vehicleId],
    queryFn: () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo(ofCar(vehicleId)),
    enabled: !!vehicleId,
  });

/** Minutes for which a stored request counts as the one whose answer was lost. */
const RECENT = 10;

/** The insurer's code for an accepted request. */
export const ACCEPTED = '1';

/** The part of the answer that the app reads. */
type Answer = { payload: { szRetCode: string; szMsgType?: string } };

/** The number on which the roadside service calls the user. Without a number no request is sent. */
async function phoneNumber() {
  const { phone } = await loadProfile();
  if (!phone) throw new Error('The account has no phone number');
  return phone.replaceAll('-', '');
}

type Request = Pick<SponsoredEmergencyRequest, 'vehicle_id' | 'request_code'>;
export const dispatch: Write<Request, Answer> = {
  record: ({ vehicle_id }) => ['dispatch', vehicle_id],
  send: async (request) => {
    const phone_no = await needed(phoneNumber());
    return insuranceSponsoredEmergency.postInsuranceSponsoredEmergency({
      // The server expects these two values in each request.
      company: 'hyundai',
      service_code: 1,
      ...request,
      phone_no,
    });
  },
  alike: async ({ vehicle_id, request_code }) => {
    const { req_list } = await insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id });
    const same = req_list.filter((one) => String(one.request_code) === request_code);
    return same.map(({ call_date }) => ({ id: call_date, reply: { payload: { szRetCode: ACCEPTED } } }));
  },
  /** When in doubt, a recent request counts as this one: two tow trucks would be worse than one that comes late. */
  find: async ({ vehicle_id, request_code }) => {
    const { req_list } = await insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id });
    const isOnItsWay = req_list.some(
      (one) => String(one.request_code) === request_code && dayjs(now()).diff(one.call_date, 'minute') < RECENT,
    );
    return isOnItsWay ? { payload: { szRetCode: ACCEPTED } } : undefined;
  },
  changes: ['dispatch'],
};

/** Whether the last request for the car may have reached the insurer although its answer was lost. */
export const isDispatchUnclear = (vehicle_id: number) =>
  isUnclear<Pick<Request, 'vehicle_id'>>(dispatch, { vehicle_id });
