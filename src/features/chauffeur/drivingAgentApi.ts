import { drivingAgentBaseApi as client } from '@/api/clients';
import { body, list, number, orNull, path, record } from '@/api/rest/wire';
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
  StartCallRequest,
  UsageDetailRecord,
  UsageRecord,
} from './drivingAgentApi.types';

const BASE = '/v2/driving-agent';
const KEYWORDS = `${BASE}/search-keywords`;
const FAVORITES = `${KEYWORDS}/favorite`;

/** Deletes a favourite or a recent search: both have the same path. */
const deletePlace = (uid: string) => body(client.delete(KEYWORDS + path`/${uid}`));

/** Each function resolves to the whole body, and rejects after an error status or `success` false. */
export const drivingAgentApi = {
  getDrivingAgentRecentSearchKeyword: () => body(client.get(KEYWORDS), { payload: list<RecentSearchKeywordRecord>() }),
  postDrivingAgentRecentSearchKeyword: (place: NewRecentSearchKeyword) => body(client.post(KEYWORDS, place)),
  deleteDrivingAgentRecentSearchKeyword: deletePlace,
  getDrivingAgentFavoritePlace: (placeTypes: FavoritePlaceType[]) =>
    body(client.get(FAVORITES, { params: { placeTypes }, paramsSerializer: arrayParamsSerializer }), {
      payload: list<FavoritePlaceRecord>(),
    }),
  /** Adds a recent search to the favourites, or removes it from them. */
  toggleDrivingAgentFavoritePlace: (uid: string) => body(client.put(FAVORITES + path`/${uid}`)),
  postDrivingAgentFavoritePlace: (place: NewFavoritePlace) => body(client.post(FAVORITES, place)),
  deleteDrivingAgentFavoritePlace: deletePlace,

  getDrivingAgentStandardPrice: (params: StandardPriceQuery) =>
    body(client.get(`${BASE}/calls/standard-prices`, { params }), {
      payload: { amount: number, distance: number },
    }),
  postDrivingAgentStartCall: (call: StartCallRequest) => body(client.post(`${BASE}/calls`, call)),
  postDrivingAgentCancelCall: (callId: string) => body(client.post(`${BASE}/calls/cancel`, { callId })),
  changeDrivingAgentCallPrice: (change: { callId: string; callPrice: number }) =>
    body(client.patch(`${BASE}/calls/price`, change)),
  getDrivingAgentCallStatus: () =>
    body(client.get(`${BASE}/calls/latest/status`), { payload: orNull(record<LatestCallStatusRecord>()) }),

  postDrivingAgentRegisterUser: (consent: { phoneNumber: string; termsAgree: string }) =>
    body(client.post(`${BASE}/auth/registration`, consent), { payload: record<{ authKey: string }>('authKey') }),
  getDrivingAgentAuthData: () =>
    body(client.get(`${BASE}/auth`), { payload: orNull(record<DrivingAgentAuthRecord>()) }),
  getDrivingAgentTermsData: () =>
    body(client.get(`${BASE}/auth/terms`), { payload: { termsList: list<DrivingAgentTermRecord>() } }),

  /** Without `cardId` the same card is charged again. */
  postDrivingAgentRetryPayment: ({ callId, cardId }: { callId: string; cardId?: string }) =>
    body(client.post(BASE + path`/payments/calls/${callId}/retry`, { cardId })),
  /** Pages count from 0. */
  getUsageList: (params: { page: number; size: number }) =>
    body(client.get(`${BASE}/calls`, { params }), { payload: list<UsageRecord>() }),
  getUsageDetail: (callId: string) =>
    body(client.get(BASE + path`/calls/${callId}`), { payload: record<UsageDetailRecord>('status') }),
  getRecentCallLocationList: ({ locationType, limit }: { locationType: 'ARRIVAL'; limit: number }) =>
    body(client.get(BASE + path`/locations/${locationType}`, { params: { limit } }), {
      payload: { locations: list<CallLocationRecord>() },
    }),
  /** Lets the user call again after too many calls without a driver. */
  resetCallRestriction: (restrictionType: 'EXPIRATION') =>
    body(client.patch(BASE + path`/restrictions/${restrictionType}`)),
};
