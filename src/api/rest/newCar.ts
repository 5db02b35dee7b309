import { driverBaseApi } from '../clients';
import type { ApiPayloadEnvelope, PayloadPage } from '../envelopes';
import type {
  ConsultingRequestBody,
  ConsultingRequestListParams,
  Id,
  MatchingRequestBody,
  MatchingSuggestionParams,
  NewCarBrand,
  NewCarColor,
  NewCarConsultingRequest,
  NewCarDealer,
  NewCarGrade,
  NewCarMatchingRequest,
  NewCarMatchingSuggestion,
  NewCarModel,
  NewCarOption,
  SaleCarConsultingBody,
  SMSCertificationState,
  SuggestionConsultingBody,
} from './newCar.types';
import type { SaleType } from './newCarSaleCar.types';
import { body, path, payload, REPEATED_KEYS } from './wire';

export const paymentTypeNameEnum = {
  PAY_IN_FULL: '일시불',
  INSTALLMENT: '할부',
  LEASE_RENT: '장기렌트/리스',
  RENT: '렌트',
  LEASE: '리스',
  INSTALLMENT_ONE_TIME: '할부/일시불',
} as const;
export const warrantyNameEnum = { DEPOSIT: '보증금', ADVANCE_PAYMENT: '선납금' } as const;
export const consultingMethodEnum = { NONE: '상관없음', MESSAGE: '문자상담', PHONE: '전화상담' } as const;

type Page<Row> = ApiPayloadEnvelope<PayloadPage<Row>>;
type Grade = { grade_id: number };

export const newCar = {
  // Catalogue
  getNewCarBrandList: () => payload<NewCarBrand[]>(driverBaseApi.get('/v2/car/brand')),
  getNewCarModelList: (params: { brand_id: number; car_category?: string }) =>
    payload<NewCarModel[]>(driverBaseApi.get('/v2/car/model', { params })),
  getNewCarGradeList: (params: { model_id: number }) =>
    payload<NewCarGrade[]>(driverBaseApi.get('/v2/car/grade', { params })),
  getNewCarGradeDetail: ({ grade_id }: Grade) =>
    payload<NewCarGrade>(driverBaseApi.get(path`/v1/car/grade/${grade_id}`)),
  getNewCarColorList: ({ grade_id }: Grade) =>
    body<ApiPayloadEnvelope<NewCarColor[]>>(driverBaseApi.get(path`/v2/car/grade/${grade_id}/color`)),
  getNewCarOptionList: ({ grade_id }: Grade) =>
    body<ApiPayloadEnvelope<NewCarOption[]>>(driverBaseApi.get(path`/v2/car/grade/${grade_id}/option`)),
  getNewCarOptionCount: ({ grade_id }: Grade) =>
    body<ApiPayloadEnvelope<number>>(driverBaseApi.get(path`/v2/car/grade/${grade_id}/option/count`)),

  // Quote requests
  postMatchingRequest: (request: MatchingRequestBody) =>
    payload<unknown>(driverBaseApi.post('/v2/matching/request', request)),
  /** Pages count from 0; newest first. */
  getMatchingRequestList: ({ accountId, pageNo }: { accountId: number; pageNo: number }) => {
    const params = { account_id: accountId, page: pageNo, size: 50, sort: 'request_dt,DESC' };
    return body<Page<NewCarMatchingRequest>>(driverBaseApi.get('/v1/matching/request', { params }));
  },
  getMatchingRequestDetail: ({ accountId, matchingRequestId }: { accountId: number; matchingRequestId: Id }) =>
    body<ApiPayloadEnvelope<NewCarMatchingRequest>>(
      driverBaseApi.get(path`/v2/matching/request/${matchingRequestId}`, { params: { account_id: accountId } }),
    ),
  /** "COMPLETE" stops the request, "RETRY" asks again. */
  updateMatchingRequest: (change: { matchingRequestId: Id; matchingStatus: 'COMPLETE' | 'RETRY' }) =>
    body<unknown>(
      driverBaseApi.patch(path`/v1/matching/request/${change.matchingRequestId}`, {
        matching_status: change.matchingStatus,
      }),
    ),
  deleteMatchingRequest: ({ matchingRequestId }: { matchingRequestId: Id }) =>
    body<unknown>(driverBaseApi.delete(path`/v1/matching/request/${matchingRequestId}`)),
  getUserHistoryCount: ({ accountId }: { accountId: number }) =>
    body<unknown>(driverBaseApi.get(path`/v1/autoretail/statistics/me/${accountId}`)),

  // Dealers' quotes
  getMatchingSuggestionList: (params: MatchingSuggestionParams) =>
    body<Page<NewCarMatchingSuggestion>>(driverBaseApi.get('/v1/matching/suggestion', { params })),
  getMatchingSuggestionDetail: ({ matching_suggestion_id }: { matching_suggestion_id: number }) =>
    payload<NewCarMatchingSuggestion>(driverBaseApi.get(path`/v1/matching/suggestion/${matching_suggestion_id}`)),
  getSuggestionCount: () => body<ApiPayloadEnvelope<unknown>>(driverBaseApi.get('/v1/matching/suggestion/count')),
  getMatchingSuggestionCount: () =>
    body<ApiPayloadEnvelope<unknown>>(driverBaseApi.get('/v1/matching/suggestion/count')),
  getUserNewSuggestionCount: ({ account_id, is_read }: { account_id: number; is_read: boolean }) =>
    body<ApiPayloadEnvelope<unknown>>(
      driverBaseApi.get(path`/v1/matching/suggestion/count/${account_id}`, { params: { is_read } }),
    ),
  getDealerInfo: ({ dealer_id }: { dealer_id: number }) =>
    payload<NewCarDealer>(driverBaseApi.get(path`/v1/autoretail/dealer/${dealer_id}`)),
  getDealerDetail: ({ dealerId }: { dealerId: number }) =>
    body<ApiPayloadEnvelope<NewCarDealer>>(driverBaseApi.get(path`/v1/autoretail/dealer/${dealerId}`)),

  // Consultations
  postConsultingRequest: (request: SuggestionConsultingBody | SaleCarConsultingBody) =>
    payload<unknown>(driverBaseApi.post('/v1/consulting/request', request)),
  postApplyConsulting: ({ carType, ...request }: ConsultingRequestBody & { carType?: 'DOMESTIC' | 'IMPORTED' }) =>
    body<unknown>(driverBaseApi.post(path`/v2/consulting/request/${carType}`, request)),
  postDomesticConsultingRequest: (request: ConsultingRequestBody) =>
    body<unknown>(driverBaseApi.post('v2/consulting/request/domestic', request)),
  getConsultingRequestList: (params: ConsultingRequestListParams) =>
    body<Page<NewCarConsultingRequest>>(
      driverBaseApi.get('/v2/consulting/request', { params, paramsSerializer: REPEATED_KEYS }),
    ),
  getConsultingRequestDetail: ({ consulting_request_id }: { consulting_request_id: Id }) =>
    payload<NewCarConsultingRequest>(driverBaseApi.get(path`/v2/consulting/request/${consulting_request_id}`)),

  // The buyer's phone
  /** Sends a number by SMS; `tran_pr` names the verification. */
  postSMSCertificationRequest: (buyer: { name: string; phone: string }) =>
    payload<{ tran_pr: string }>(driverBaseApi.post('/v1/sms/certification', buyer)),
  getSMSCertificationCheck: ({ tran_pr, ...params }: { tran_pr: string; certification_number: string }) =>
    payload<SMSCertificationState>(driverBaseApi.get(path`/v1/sms/certification/${tran_pr}`, { params })),

  // Popular and recently viewed cars
  getPopularMatchingCarList: () => body<ApiPayloadEnvelope<unknown>>(driverBaseApi.get('/v1/car/popular')),
  getPopularSaleCarList: (params: { sale_type: SaleType }) =>
    body<ApiPayloadEnvelope<unknown>>(driverBaseApi.get('/v1/saleCar/popular', { params })),
  getSaleCarDetail: ({ saleCarId }: { saleCarId: number }) =>
    body<ApiPayloadEnvelope<unknown>>(driverBaseApi.get(path`/v1/saleCar/${saleCarId}`)),
  getShowNewCarBanner: (params: { account_id: number }) =>
    body<ApiPayloadEnvelope<{ is_show_happy_call: boolean }>>(driverBaseApi.get('/v1/autoretail/banner', { params })),
  getRecentViewCar: (params: { account_id: number }) =>
    body<ApiPayloadEnvelope<unknown>>(driverBaseApi.get('/v2/recent-view-car', { params })),
  postRecentViewCar: (car: object) => body<unknown>(driverBaseApi.post('/v2/recent-view-car', car)),
};
