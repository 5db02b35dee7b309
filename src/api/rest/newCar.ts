import { driverBaseApi } from '../clients';
import {
  type ConsultingRequestBody,
  type ConsultingRequestListParams,
  type Id,
  type MatchingRequestBody,
  type MatchingSuggestionParams,
  newCarBrand,
  newCarColor,
  newCarConsultingRequest,
  newCarConsultingRequestItem,
  newCarDealer,
  newCarGrade,
  newCarMatchingRequest,
  newCarMatchingRequestItem,
  newCarMatchingSuggestion,
  newCarModel,
  newCarOption,
  type SaleCarConsultingBody,
  type SuggestionConsultingBody,
  smsCertificationState,
} from './newCar.types';
import type { SaleType } from './newCarSaleCar.types';
import { boolean, list, listOrNull, number, page, rows, text } from './shapes';
import { path, REPEATED_KEYS, readBody, readPayload } from './wire';

export const paymentTypeNameEnum = {
  PAY_IN_FULL: '일시불',
  INSTALLMENT: '할부',
  LEASE_RENT: '장기렌트/리스',
  RENT: '렌트',
  LEASE: '리스',
  INSTALLMENT_ONE_TIME: '할부/일시불',
} as const;
/** What a buyer pays at the start of a lease; the service calls it "warranty". */
export const warrantyNameEnum = { DEPOSIT: '보증금', ADVANCE_PAYMENT: '선납금' } as const;
export const consultingMethodEnum = { NONE: '상관없음', MESSAGE: '문자상담', PHONE: '전화상담' } as const;

type Grade = { grade_id: number };

export const newCar = {
  // Catalogue
  getNewCarBrandList: () => readPayload(driverBaseApi.get('/v2/car/brand'), list(newCarBrand)),
  getNewCarModelList: (params: { brand_id: number; car_category?: string }) =>
    readPayload(driverBaseApi.get('/v2/car/model', { params }), listOrNull(newCarModel)),
  getNewCarGradeList: (params: { model_id: number }) =>
    readPayload(driverBaseApi.get('/v2/car/grade', { params }), listOrNull(newCarGrade)),
  getNewCarGradeDetail: ({ grade_id }: Grade) =>
    readPayload(driverBaseApi.get(path`/v1/car/grade/${grade_id}`), newCarGrade),
  getNewCarColorList: ({ grade_id }: Grade) =>
    readBody(driverBaseApi.get(path`/v2/car/grade/${grade_id}/color`), { payload: rows(newCarColor) }),
  getNewCarOptionList: ({ grade_id }: Grade) =>
    readBody(driverBaseApi.get(path`/v2/car/grade/${grade_id}/option`), { payload: rows(newCarOption) }),
  getNewCarOptionCount: ({ grade_id }: Grade) =>
    readBody(driverBaseApi.get(path`/v2/car/grade/${grade_id}/option/count`), { payload: number }),

  // Quote requests
  postMatchingRequest: (request: MatchingRequestBody) =>
    readPayload(driverBaseApi.post('/v2/matching/request', request)),
  /** Pages count from 0; newest first. */
  getMatchingRequestList: ({ accountId, pageNo }: { accountId: number; pageNo: number }) => {
    const params = { account_id: accountId, page: pageNo, size: 50, sort: 'request_dt,DESC' };
    return readBody(driverBaseApi.get('/v1/matching/request', { params }), {
      payload: page(newCarMatchingRequestItem),
    });
  },
  getMatchingRequestDetail: ({ accountId, matchingRequestId }: { accountId: number; matchingRequestId: Id }) =>
    readBody(
      driverBaseApi.get(path`/v2/matching/request/${matchingRequestId}`, { params: { account_id: accountId } }),
      {
        payload: newCarMatchingRequest,
      },
    ),
  /** "COMPLETE" stops the request, "RETRY" sends it again. */
  updateMatchingRequest: (change: { matchingRequestId: Id; matchingStatus: 'COMPLETE' | 'RETRY' }) =>
    readBody(
      driverBaseApi.patch(path`/v1/matching/request/${change.matchingRequestId}`, {
        matching_status: change.matchingStatus,
      }),
    ),
  deleteMatchingRequest: ({ matchingRequestId }: { matchingRequestId: Id }) =>
    readBody(driverBaseApi.delete(path`/v1/matching/request/${matchingRequestId}`)),
  getUserHistoryCount: ({ accountId }: { accountId: number }) =>
    readBody(driverBaseApi.get(path`/v1/autoretail/statistics/me/${accountId}`)),

  // Dealers' quotes
  getMatchingSuggestionList: (params: MatchingSuggestionParams) =>
    readBody(driverBaseApi.get('/v1/matching/suggestion', { params }), { payload: page(newCarMatchingSuggestion) }),
  getMatchingSuggestionDetail: ({ matching_suggestion_id }: { matching_suggestion_id: number }) =>
    readPayload(driverBaseApi.get(path`/v1/matching/suggestion/${matching_suggestion_id}`), newCarMatchingSuggestion),
  getSuggestionCount: () => readBody(driverBaseApi.get('/v1/matching/suggestion/count')),
  /** The same call under another name: the service has both. */
  getMatchingSuggestionCount: () => readBody(driverBaseApi.get('/v1/matching/suggestion/count')),
  getUserNewSuggestionCount: ({ account_id, is_read }: { account_id: number; is_read: boolean }) =>
    readBody(driverBaseApi.get(path`/v1/matching/suggestion/count/${account_id}`, { params: { is_read } })),
  getDealerInfo: ({ dealer_id }: { dealer_id: number }) =>
    readPayload(driverBaseApi.get(path`/v1/autoretail/dealer/${dealer_id}`), newCarDealer),
  getDealerDetail: ({ dealerId }: { dealerId: number }) =>
    readBody(driverBaseApi.get(path`/v1/autoretail/dealer/${dealerId}`), { payload: newCarDealer }),

  // Consultations
  postConsultingRequest: (request: SuggestionConsultingBody | SaleCarConsultingBody) =>
    readPayload(driverBaseApi.post('/v1/consulting/request', request)),
  postApplyConsulting: ({ carType, ...request }: ConsultingRequestBody & { carType: 'DOMESTIC' | 'IMPORTED' }) =>
    readBody(driverBaseApi.post(path`/v2/consulting/request/${carType}`, request)),
  postDomesticConsultingRequest: (request: ConsultingRequestBody) =>
    readBody(driverBaseApi.post('/v2/consulting/request/domestic', request)),
  getConsultingRequestList: (params: ConsultingRequestListParams) =>
    readBody(driverBaseApi.get('/v2/consulting/request', { params, paramsSerializer: REPEATED_KEYS }), {
      payload: page(newCarConsultingRequestItem),
    }),
  getConsultingRequestDetail: ({ consulting_request_id }: { consulting_request_id: Id }) =>
    readPayload(driverBaseApi.get(path`/v2/consulting/request/${consulting_request_id}`), newCarConsultingRequest),

  // The buyer's phone
  /** Sends an SMS to a number; `tran_pr` names the verification. */
  postSMSCertificationRequest: (buyer: { name: string; phone: string }) =>
    readPayload(driverBaseApi.post('/v1/sms/certification', buyer), { tran_pr: text }),
  getSMSCertificationCheck: ({ tran_pr, ...params }: { tran_pr: string; certification_number: string }) =>
    readPayload(driverBaseApi.get(path`/v1/sms/certification/${tran_pr}`, { params }), smsCertificationState),

  // Popular and recently viewed cars
  getPopularMatchingCarList: () => readBody(driverBaseApi.get('/v1/car/popular')),
  getPopularSaleCarList: (params: { sale_type: SaleType }) =>
    readBody(driverBaseApi.get('/v1/saleCar/popular', { params })),
  getSaleCarDetail: ({ saleCarId }: { saleCarId: number }) =>
    readBody(driverBaseApi.get(path`/v1/saleCar/${saleCarId}`)),
  getShowNewCarBanner: (params: { account_id: number }) =>
    readBody(driverBaseApi.get('/v1/autoretail/banner', { params }), {
      payload: { is_show_happy_call: boolean },
    }),
  getRecentViewCar: (params: { account_id: number }) => readBody(driverBaseApi.get('/v2/recent-view-car', { params })),
  postRecentViewCar: (car: object) => readBody(driverBaseApi.post('/v2/recent-view-car', car)),
};
