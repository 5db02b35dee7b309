import { queryOptions, useQuery } from '@tanstack/react-query';
import { kavrinApi } from '@/api/kavrinApi';
import { loadProfile } from '@/api/queries/profile';
import { retryUpTo } from '@/api/queryClient';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import type { SponsoredEmergencyRequest } from '@/api/rest/insuranceSponsoredEmergency.types';
import { isAnswerLost, isOutcomeUnknown, prerequisite, type Write } from '@/api/write';
import { appStorage } from '@/core/appStorage';
import { now } from '@/core/clock';
import { dayjs } from '@/core/date';
import { phoneDigitsOf } from '@/core/format';

const { insuranceSponsoredEmergency } = kavrinApi;

const carParams = (vehicleId = 0) => ({ vehicle_id: vehicleId });

/** How many dispatches the car's policy has, and how many of them are used. */
export const emergencyCountQuery = (vehicleId?: number) =>
  queryOptions({
    queryKey: [keys.MY_SPONSORED_INSURANCE_EMERGENCY_HICAR_CNT, vehicleId],
    queryFn: () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyCount(carParams(vehicleId)),
    // The user cannot send a request before this query has ended, so there is only one retry.
    retry: retryUpTo(1),
    enabled: !!vehicleId,
  });

/** The requests for roadside help for one car. */
export const useInsuranceSponsoredEmergency = (vehicleId?: number) =>
  useQuery({
    queryKey: [keys.MY_SPONSORED_INSURANCE_EMERGENCY_INFO, vehicleId],
    queryFn: () => insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo(carParams(vehicleId)),
    enabled: !!vehicleId,
  });

/**
 * For a request whose answer was lost, if it is not known which requests the server had before. The server's record of
 * a request then counts as the lost one if it is younger than this, and nothing is sent again: two tow trucks would be
 * worse than a late one. An older record is about an earlier breakdown.
 */
const RECENT_MINUTES = 60;

/** The insurer's code for an accepted request. */
export const ACCEPTED_CODE = '1';

/** The part of the reply that the app reads. `szRetCode` is the result, `szMsgType` the reason of a refusal. */
type DispatchReply = { payload: { szRetCode: string; szMsgType?: string | null } };

/** The digits of the number at which the roadside service calls the user; empty for an account without one. */
const loadPhoneNumber = async () => phoneDigitsOf((await loadProfile()).phone ?? '');

type DispatchRequest = Pick<SponsoredEmergencyRequest, 'vehicle_id' | 'request_code'>;

/** The times of the car's earlier requests for the same service, and of those for which the server names none. */
async function loadTimesOfSameRequests({ vehicle_id, request_code }: DispatchRequest) {
  const { req_list } = await insuranceSponsoredEmergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id });
  return req_list.flatMap((sentRequest) =>
    ['', request_code].includes(sentRequest.request_code) ? sentRequest.call_date : [],
  );
}

const isRecent = (time: string) => dayjs(now()).diff(time, 'minute') < RECENT_MINUTES;

/**
 * Where the phone keeps the last request until its answer has come: the app may end before that, and a user who starts it
 * again must not request help twice. The sign-out removes it.
 */
const STORAGE_KEY = 'unansweredDispatch';
type UnansweredRequest = DispatchRequest & {
  sentAt: string;
  /** The times of the same requests that the server had before. Missing if they could not be read. */
  earlierTimes?: string[];
};

const loadUnanswered = () => appStorage.getLocalStorageItem<UnansweredRequest>(STORAGE_KEY).catch(() => null);
const forgetUnanswered = () => appStorage.removeLocalStorageItem(STORAGE_KEY).catch(() => {});

/** Whether the answer to the same request has not come: the insurer may have received it. */
export async function isDispatchUnclear(request: DispatchRequest) {
  if (isOutcomeUnknown(dispatchWrite, request)) return true;
  const { vehicle_id, request_code } = request;
  const last = await loadUnanswered();
  return last?.vehicle_id === vehicle_id && last.request_code === request_code && isRecent(last.sentAt);
}

/** For the next request that is sent: its `earlierTimes`. */
let earlierTimes: string[] | undefined;

const acceptedReply: DispatchReply = { payload: { szRetCode: ACCEPTED_CODE } };

/** Requests roadside help for a car. */
export const dispatchWrite: Write<DispatchRequest, DispatchReply> = {
  recordKey: ({ vehicle_id, request_code }) => ['dispatch', vehicle_id, request_code],
  send: async (request) => {
    const unansweredRequest: UnansweredRequest = { ...request, sentAt: now().toISOString(), earlierTimes };
    await appStorage.setLocalStorageItem(STORAGE_KEY, unansweredRequest).catch(() => {});
    try {
      const phone_no = await prerequisite(loadPhoneNumber());
      return await insuranceSponsoredEmergency.postInsuranceSponsoredEmergency({
        // The server expects these two values in each request.
        company: 'hyundai',
        service_code: 1,
        ...request,
        phone_no,
      });
    } catch (error) {
      if (!isAnswerLost(error)) await forgetUnanswered();
      throw error;
    }
  },
  onSuccess: forgetUnanswered,
  listMatching: async (request, isFirst) => {
    if (isFirst) earlierTimes = undefined;
    const times = await loadTimesOfSameRequests(request);
    if (isFirst) earlierTimes = times;
    return times.map((time) => ({ id: time, reply: acceptedReply }));
  },
  allowsDuplicates: true,
  findOutcome: async (request) => {
    const last = await loadUnanswered();
    const knownTimes = last?.request_code === request.request_code ? last.earlierTimes : undefined;
    const times = await loadTimesOfSameRequests(request);
    return times.some((time) => isRecent(time) && !knownTimes?.includes(time)) ? acceptedReply : undefined;
  },
  changes: ['dispatch'],
};
