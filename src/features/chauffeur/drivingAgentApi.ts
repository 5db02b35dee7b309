import { drivingAgentBaseApi as client } from '@/api/clients';
import { list, nullable, rows, text } from '@/api/rest/shapes';
import { path, readBody } from '@/api/rest/wire';
import { arrayParamsSerializer } from '@/core/queryString';
import {
  callLocation,
  drivingAgentAuth,
  drivingAgentTerm,
  type FavoritePlaceType,
  favoritePlace,
  latestCallStatus,
  type NewFavoritePlace,
  type NewRecentSearchKeyword,
  recentSearchKeyword,
  type StandardPriceQuery,
  type StartCallRequest,
  standardPrice,
  usage,
  usageDetail,
} from './drivingAgentApi.types';

const BASE = '/v2/driving-agent';
const KEYWORDS = `${BASE}/search-keywords`;
const FAVORITES = `${KEYWORDS}/favorite`;

/** Deletes a favourite or a recent search: both have the same path. */
const deletePlace = (uid: string) => readBody(client.delete(KEYWORDS + path`/${uid}`));

/** Each function resolves to the whole body, and rejects after an error status or `success` false. */
export const drivingAgentApi = {
  getDrivingAgentRecentSearchKeyword: () => readBody(client.get(KEYWORDS), { payload: rows(recentSearchKeyword) }),
  postDrivingAgentRecentSearchKeyword: (place: NewRecentSearchKeyword) => readBody(client.post(KEYWORDS, place)),
  deleteDrivingAgentRecentSearchKeyword: deletePlace,
  getDrivingAgentFavoritePlace: (placeTypes: FavoritePlaceType[]) =>
    readBody(client.get(FAVORITES, { params: { placeTypes }, paramsSerializer: arrayParamsSerializer }), {
      payload: rows(favoritePlace),
    }),
  /** Adds a recent search to the favourites, or removes it from them. */
  toggleDrivingAgentFavoritePlace: (uid: string) => readBody(client.put(FAVORITES + path`/${uid}`)),
  postDrivingAgentFavoritePlace: (place: NewFavoritePlace) => readBody(client.post(FAVORITES, place)),
  deleteDrivingAgentFavoritePlace: deletePlace,

  getDrivingAgentStandardPrice: (params: StandardPriceQuery) =>
    readBody(client.get(`${BASE}/calls/standard-prices`, { params }), {
      payload: standardPrice,
    }),
  postDrivingAgentStartCall: (call: StartCallRequest) => readBody(client.post(`${BASE}/calls`, call)),
  postDrivingAgentCancelCall: (callId: string) => readBody(client.post(`${BASE}/calls/cancel`, { callId })),
  changeDrivingAgentCallPrice: (change: { callId: string; callPrice: number }) =>
    readBody(client.patch(`${BASE}/calls/price`, change)),
  getDrivingAgentCallStatus: () =>
    readBody(client.get(`${BASE}/calls/latest/status`), { payload: nullable(latestCallStatus) }),

  postDrivingAgentRegisterUser: (consent: { phoneNumber: string; termsAgree: string }) =>
    readBody(client.post(`${BASE}/auth/registration`, consent), { payload: { authKey: text } }),
  getDrivingAgentAuthData: () => readBody(client.get(`${BASE}/auth`), { payload: nullable(drivingAgentAuth) }),
  getDrivingAgentTermsData: () =>
    readBody(client.get(`${BASE}/auth/terms`), { payload: { termsList: list(drivingAgentTerm) } }),

  /** Without `cardId` the same card is charged again. */
  postDrivingAgentRetryPayment: ({ callId, cardId }: { callId: string; cardId?: string }) =>
    readBody(client.post(BASE + path`/payments/calls/${callId}/retry`, { cardId })),
  /** Pages count from 0. */
  getUsageList: (params: { page: number; size: number }) =>
    readBody(client.get(`${BASE}/calls`, { params }), { payload: rows(usage) }),
  getUsageDetail: (callId: string) => readBody(client.get(BASE + path`/calls/${callId}`), { payload: usageDetail }),
  getRecentCallLocationList: ({ locationType, limit }: { locationType: 'ARRIVAL'; limit: number }) =>
    readBody(client.get(BASE + path`/locations/${locationType}`, { params: { limit } }), {
      payload: { locations: list(callLocation) },
    }),
  /** Lets the user call again after too many calls without a driver. */
  resetCallRestriction: (restrictionType: 'EXPIRATION') =>
    readBody(client.patch(BASE + path`/restrictions/${restrictionType}`)),
};
