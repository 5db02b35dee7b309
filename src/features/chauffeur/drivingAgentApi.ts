import { drivingAgentBaseApi as client } from '@/api/clients';
import type { ApiPayloadEnvelope } from '@/api/envelopes';
import { body, path } from '@/api/rest/wire';
import type { CallLocationRecord } from '@/core/drivingAgentCall.types';
import { arrayParamsSerializer } from '@/core/query';
import type {
  DrivingAgentAuthRecord,
  DrivingAgentTermRecord,
  FavoritePlaceRecord,
  FavoritePlaceType,
  LatestCallStatusRecord,
  NewFavoritePlace,
  NewRecentSearchKeyword,
  RecentSearchKeywordRecord,
  StandardPriceQuery,
  StandardPriceRecord,
  StartCallRequest,
  UsageDetailRecord,
  UsageRecord,
} from './drivingAgentApi.types';

const BASE = '/v2/driving-agent';
const KEYWORDS = `${BASE}/search-keywords`;
const FAVORITES = `${KEYWORDS}/favorite`;

type Reply<Payload> = ApiPayloadEnvelope<Payload>;
type Done = Reply<unknown>;
/** Favourites and recent searches lie under one path. */
const deletePlace = (uid: string) => body<Done>(client.delete(KEYWORDS + path`/${uid}`));

/** Each resolves to the whole body. A refusal rejects, whether it comes as a status or as `success` false. */
export const drivingAgentApi = {
  getDrivingAgentRecentSearchKeyword: () => body<Reply<RecentSearchKeywordRecord[]>>(client.get(KEYWORDS)),
  postDrivingAgentRecentSearchKeyword: (place: NewRecentSearchKeyword) => body<Done>(client.post(KEYWORDS, place)),
  deleteDrivingAgentRecentSearchKeyword: deletePlace,
  getDrivingAgentFavoritePlace: (placeTypes: FavoritePlaceType[]) =>
    body<Reply<FavoritePlaceRecord[]>>(
      client.get(FAVORITES, { params: { placeTypes }, paramsSerializer: arrayParamsSerializer }),
    ),
  /** Marks a recent search or takes the mark away. */
  toggleDrivingAgentFavoritePlace: (uid: string) => body<Done>(client.put(FAVORITES + path`/${uid}`)),
  postDrivingAgentFavoritePlace: (place: NewFavoritePlace) => body<Done>(client.post(FAVORITES, place)),
  deleteDrivingAgentFavoritePlace: deletePlace,

  getDrivingAgentStandardPrice: (params: StandardPriceQuery) =>
    body<Reply<StandardPriceRecord>>(client.get(`${BASE}/calls/standard-prices`, { params })),
  postDrivingAgentStartCall: (call: StartCallRequest) => body<Done>(client.post(`${BASE}/calls`, call)),
  postDrivingAgentCancelCall: (callId: string) => body<Done>(client.post(`${BASE}/calls/cancel`, { callId })),
  changeDrivingAgentCallPrice: (change: { callId: string; callPrice: number }) =>
    body<Done>(client.patch(`${BASE}/calls/price`, change)),
  getDrivingAgentCallStatus: () =>
    body<Reply<LatestCallStatusRecord | null>>(client.get(`${BASE}/calls/latest/status`)),

  postDrivingAgentRegisterUser: (consent: { phoneNumber: string; termsAgree: string }) =>
    body<Reply<{ authKey: string }>>(client.post(`${BASE}/auth/registration`, consent)),
  getDrivingAgentAuthData: () => body<Reply<DrivingAgentAuthRecord | null>>(client.get(`${BASE}/auth`)),
  getDrivingAgentTermsData: () =>
    body<Reply<{ termsList: DrivingAgentTermRecord[] }>>(client.get(`${BASE}/auth/terms`)),

  /** Charges the same card again when none is named. */
  postDrivingAgentRetryPayment: ({ callId, cardId }: { callId: string; cardId?: string }) =>
    body<Done>(client.post(BASE + path`/payments/calls/${callId}/retry`, { cardId })),
  /** Pages count from 0. */
  getUsageList: (params: { page: number; size: number }) =>
    body<Reply<UsageRecord[]>>(client.get(`${BASE}/calls`, { params })),
  getUsageDetail: (callId: string) => body<Reply<UsageDetailRecord>>(client.get(BASE + path`/calls/${callId}`)),
  getRecentCallLocationList: ({ locationType, limit }: { locationType: 'ARRIVAL'; limit: number }) =>
    body<Reply<{ locations: CallLocationRecord[] }>>(
      client.get(BASE + path`/locations/${locationType}`, { params: { limit } }),
    ),
  /** Somebody for whom no driver was found too often may call again. */
  resetCallRestriction: (restrictionType: 'EXPIRATION') =>
    body<Done>(client.patch(BASE + path`/restrictions/${restrictionType}`)),
};
