import { testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { newCar, newCarConsultingReview, newCarSaleCar, ineosGrenadier } = kavrinApi;

/** For calls that pass on whatever fields they get. */
const anyFields = { some: 'fields' };

// For each call: its arguments, the request that it must send, and the body of that request.
testRequests(
  { newCar, newCarConsultingReview, newCarSaleCar, ineosGrenadier },
  {
    newCar: {
      getNewCarBrandList: [[], 'driverBaseApi GET /v2/car/brand'],
      getNewCarModelList: [[{ brand_id: 1, car_category: undefined }], 'driverBaseApi GET /v2/car/model?brand_id=1'],
      getNewCarGradeList: [[{ model_id: 2 }], 'driverBaseApi GET /v2/car/grade?model_id=2'],
      getNewCarGradeDetail: [[{ grade_id: 3 }], 'driverBaseApi GET /v1/car/grade/3'],
      postMatchingRequest: [[anyFields], 'driverBaseApi POST /v2/matching/request', anyFields],
      postSMSCertificationRequest: [[anyFields], 'driverBaseApi POST /v1/sms/certification', anyFields],
      getSMSCertificationCheck: [
        [{ tran_pr: 'a/b', certification_number: '1&2' }],
        'driverBaseApi GET /v1/sms/certification/a%2Fb?certification_number=1%262',
      ],
      getMatchingRequestList: [
        // The call always loads 50 rows: it ignores the size that a caller passes.
        [{ accountId: 7, pageNo: 1, size: 5 }],
        'driverBaseApi GET /v1/matching/request?account_id=7&page=1&size=50&sort=request_dt,DESC',
      ],
      getMatchingRequestDetail: [
        [{ accountId: 7, matchingRequestId: 9 }],
        'driverBaseApi GET /v2/matching/request/9?account_id=7',
      ],
      updateMatchingRequest: [
        [{ matchingRequestId: 9, matchingStatus: 'RETRY' }],
        'driverBaseApi PATCH /v1/matching/request/9',
        { matching_status: 'RETRY' },
      ],
      getMatchingSuggestionList: [
        [{ matching_request_id: 9, sort: 'create_dt,DESC' }],
        'driverBaseApi GET /v1/matching/suggestion?matching_request_id=9&sort=create_dt,DESC',
      ],
      getMatchingSuggestionDetail: [[{ matching_suggestion_id: 5 }], 'driverBaseApi GET /v1/matching/suggestion/5'],
      getDealerInfo: [[{ dealer_id: 6 }], 'driverBaseApi GET /v1/autoretail/dealer/6'],
      postConsultingRequest: [[anyFields], 'driverBaseApi POST /v1/consulting/request', anyFields],
      getDealerDetail: [[{ dealerId: 6 }], 'driverBaseApi GET /v1/autoretail/dealer/6'],
      getConsultingRequestList: [
        [{ account_id: 7, payment_type: ['LEASE', 'RENT'], page: 0, size: 20 }],
        'driverBaseApi GET /v2/consulting/request?account_id=7&payment_type=LEASE&payment_type=RENT&page=0&size=20',
      ],
      getConsultingRequestDetail: [[{ consulting_request_id: '8' }], 'driverBaseApi GET /v2/consulting/request/8'],
      getPopularMatchingCarList: [[], 'driverBaseApi GET /v1/car/popular'],
      getSuggestionCount: [[], 'driverBaseApi GET /v1/matching/suggestion/count'],
      getUserNewSuggestionCount: [
        [{ account_id: 7, is_read: false }],
        'driverBaseApi GET /v1/matching/suggestion/count/7?is_read=false',
      ],
      getPopularSaleCarList: [
        [{ sale_type: 'LEASE_RENT' }],
        'driverBaseApi GET /v1/saleCar/popular?sale_type=LEASE_RENT',
      ],
      getSaleCarDetail: [[{ saleCarId: 4 }], 'driverBaseApi GET /v1/saleCar/4'],
      deleteMatchingRequest: [[{ matchingRequestId: 9 }], 'driverBaseApi DELETE /v1/matching/request/9'],
      getShowNewCarBanner: [[{ account_id: 7 }], 'driverBaseApi GET /v1/autoretail/banner?account_id=7'],
      getNewCarColorList: [[{ grade_id: 3 }], 'driverBaseApi GET /v2/car/grade/3/color'],
      getNewCarOptionList: [[{ grade_id: 3 }], 'driverBaseApi GET /v2/car/grade/3/option'],
      postDomesticConsultingRequest: [[anyFields], 'driverBaseApi POST /v2/consulting/request/domestic', anyFields],
      getNewCarOptionCount: [[{ grade_id: 3 }], 'driverBaseApi GET /v2/car/grade/3/option/count'],
      getMatchingSuggestionCount: [[], 'driverBaseApi GET /v1/matching/suggestion/count'],
      postApplyConsulting: [
        [{ carType: 'DOMESTIC', ...anyFields }],
        'driverBaseApi POST /v2/consulting/request/DOMESTIC',
        anyFields,
      ],
      getUserHistoryCount: [[{ accountId: 7 }], 'driverBaseApi GET /v1/autoretail/statistics/me/7'],
      postRecentViewCar: [[anyFields], 'driverBaseApi POST /v2/recent-view-car', anyFields],
      getRecentViewCar: [[anyFields], 'driverBaseApi GET /v2/recent-view-car?some=fields'],
    },
    newCarConsultingReview: {
      getConsultingReviewList: [
        [{ page: 0, sort: 'create_dt,desc', size: 10, dealer_id: undefined, account_id: 7 }],
        'contentsBaseApi GET /v1/consulting/review?page=0&sort=create_dt,desc&size=10&account_id=7',
      ],
      deleteConsultingReview: [[2], 'contentsBaseApi DELETE /v1/consulting/review/2'],
      postConsultingReview: [[anyFields], 'driverBaseApi POST /v1/consulting/review', anyFields],
    },
    newCarSaleCar: {
      getNewCarSaleCarList: [
        [{ sale_type: 'LEASE_RENT', sort: ['is_popular,desc', 'monthly_price,asc'] }],
        'driverBaseApi GET /v1/saleCar/model?sale_type=LEASE_RENT&sort=is_popular,desc&sort=monthly_price,asc',
      ],
      getNewCarSaleCarDetail: [
        [{ sale_type: 'LEASE_RENT', model_id: 2 }],
        'driverBaseApi GET /v1/saleCar/model?sale_type=LEASE_RENT&model_id=2',
      ],
      getNewCarSaleCarDetailList: [
        [{ sale_type: 'LEASE_RENT', model_id: 2 }],
        'driverBaseApi GET /v1/saleCar?sale_type=LEASE_RENT&model_id=2',
      ],
    },
    ineosGrenadier: { postIneosGrenadierEvent: [[], 'newPlatformBaseApi POST /v2/driver/event'] },
  },
);
