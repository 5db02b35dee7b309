import { queryOptions, useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { loadProfile } from '@/api/queries/profile';
import { retryUpTo } from '@/api/queryClient';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import type { SponsoredEmergencyRequest } from '@/api/rest/insuranceSponsoredEmergency.types';
import { isOutcomeUnknown, needed, type Write } from '@/api/write';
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

/**
 * Minutes for which a stored request counts as the one whose answer was lost, if the requests before it are unknown: two
 * tow trucks would be worse than one that comes late. A later request is about another breakdown.
 */
const RECENT = 60;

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

/** The days and times of the car's stored requests for the same help. */
async function sameRequests({ vehicle_id, request_code }: Request) {
  const { req_list } = await insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id });
  return req_list.flatMap((one) => (String(one.request_code) === request_code ? one.call_date : []));
}
const isRecent = (time: string) => dayjs(now()).diff(time, 'minute') < RECENT;

const accepted: Answer = { payload: { szRetCode: ACCEPTED } };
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
  listMatching: async (request) => (await sameRequests(request)).map((id) => ({ id, reply: accepted })),
  recurs: true,
  find: async (request) => ((await sameRequests(request)).some(isRecent) ? accepted : undefined),
  changes: ['dispatch'],
};

/** Whether the last request for the car may have reached the insurer although its answer was lost. */
export const isDispatchUnclear = (vehicle_id: number) =>
  isOutcomeUnknown<Pick<Request, 'vehicle_id'>>(dispatch, { vehicle_id });
