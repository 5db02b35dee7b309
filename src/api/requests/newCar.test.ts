import { testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { newCar, newCarConsultingReview, newCarSaleCar, ineosGrenadier } = kavrinApi;

const some = { some: 'fields' };

testRequests(
  { newCar, newCarConsultingReview, newCarSaleCar, ineosGrenadier },
  {
    newCar: {
      getNewCarBrandList: [[], 'driverBaseApi GET /v2/car/brand', 'payload'],
      getNewCarModelList: [
        [{ brand_id: 1, car_category: undefined }],
        'driverBaseApi GET /v2/car/model?brand_id=1',
        'payload',
      ],
      getNewCarGradeList: [[{ model_id: 2 }], 'driverBaseApi GET /v2/car/grade?model_id=2', 'payload'],
      getNewCarGradeDetail: [[{ grade_id: 3 }], 'driverBaseApi GET /v1/car/grade/3', 'payload'],
      postMatchingRequest: [[some], 'driverBaseApi POST /v2/matching/request', 'payload', some],
      postSMSCertificationRequest: [[some], 'driverBaseApi POST /v1/sms/certification', 'payload', some],
      getSMSCertificationCheck: [
        [{ tran_pr: 'a/b', certification_number: '1&2' }],
        'driverBaseApi GET /v1/sms/certification/a%2Fb?certification_number=1%262',
        'payload',
      ],
      getMatchingRequestList: [
        [{ accountId: 7, pageNo: 1, size: 5 }],
        'driverBaseApi GET /v1/matching/request?account_id=7&page=1&size=50&sort=request_dt,DESC',
        'body',
      ],
      getMatchingRequestDetail: [
        [{ accountId: 7, matchingRequestId: 9 }],
        'driverBaseApi GET /v2/matching/request/9?account_id=7',
        'body',
      ],
      updateMatchingRequest: [
        [{ matchingRequestId: 9, matchingStatus: 'RETRY' }],
        'driverBaseApi PATCH /v1/matching/request/9',
        'body',
        { matching_status: 'RETRY' },
      ],
      getMatchingSuggestionList: [
        [{ matching_request_id: 9, sort: 'create_dt,DESC' }],
        'driverBaseApi GET /v1/matching/suggestion?matching_request_id=9&sort=create_dt,DESC',
        'body',
      ],
      getMatchingSuggestionDetail: [
        [{ matching_suggestion_id: 5 }],
        'driverBaseApi GET /v1/matching/suggestion/5',
        'payload',
      ],
      getDealerInfo: [[{ dealer_id: 6 }], 'driverBaseApi GET /v1/autoretail/dealer/6', 'payload'],
      postConsultingRequest: [[some], 'driverBaseApi POST /v1/consulting/request', 'payload', some],
      getDealerDetail: [[{ dealerId: 6 }], 'driverBaseApi GET /v1/autoretail/dealer/6', 'body'],
      getConsultingRequestList: [
        [{ account_id: 7, payment_type: ['LEASE', 'RENT'], page: 0, size: 20 }],
        'driverBaseApi GET /v2/consulting/request?account_id=7&payment_type=LEASE&payment_type=RENT&page=0&size=20',
        'body',
      ],
      getConsultingRequestDetail: [
        [{ consulting_request_id: '8' }],
        'driverBaseApi GET /v2/consulting/request/8',
        'payload',
      ],
      getPopularMatchingCarList: [[], 'driverBaseApi GET /v1/car/popular', 'body'],
      getSuggestionCount: [[], 'driverBaseApi GET /v1/matching/suggestion/count', 'body'],
      getUserNewSuggestionCount: [
        [{ account_id: 7, is_read: false }],
        'driverBaseApi GET /v1/matching/suggestion/count/7?is_read=false',
        'body',
      ],
      getPopularSaleCarList: [
        [{ sale_type: 'LEASE_RENT' }],
        'driverBaseApi GET /v1/saleCar/popular?sale_type=LEASE_RENT',
        'body',
      ],
      getSaleCarDetail: [[{ saleCarId: 4 }], 'driverBaseApi GET /v1/saleCar/4', 'body'],
      deleteMatchingRequest: [[{ matchingRequestId: 9 }], 'driverBaseApi DELETE /v1/matching/request/9', 'body'],
      getShowNewCarBanner: [[{ account_id: 7 }], 'driverBaseApi GET /v1/autoretail/banner?account_id=7', 'body'],
      getNewCarColorList: [[{ grade_id: 3 }], 'driverBaseApi GET /v2/car/grade/3/color', 'body'],
      getNewCarOptionList: [[{ grade_id: 3 }], 'driverBaseApi GET /v2/car/grade/3/option', 'body'],
      postDomesticConsultingRequest: [[some], 'driverBaseApi POST /v2/consulting/request/domestic', 'body', some],
      getNewCarOptionCount: [[{ grade_id: 3 }], 'driverBaseApi GET /v2/car/grade/3/option/count', 'body'],
      getMatchingSuggestionCount: [[], 'driverBaseApi GET /v1/matching/suggestion/count', 'body'],
      postApplyConsulting: [
        [{ carType: 'DOMESTIC', ...some }],
        'driverBaseApi POST /v2/consulting/request/DOMESTIC',
        'body',
        some,
      ],
      getUserHistoryCount: [[{ accountId: 7 }], 'driverBaseApi GET /v1/autoretail/statistics/me/7', 'body'],
      postRecentViewCar: [[some], 'driverBaseApi POST /v2/recent-view-car', 'body', some],
      getRecentViewCar: [[some], 'driverBaseApi GET /v2/recent-view-car?some=fields', 'body'],
    },
    newCarConsultingReview: {
      getConsultingReviewList: [
        [{ page: 0, sort: 'create_dt,desc', size: 10, dealer_id: undefined, account_id: 7 }],
        'contentsBaseApi GET /v1/consulting/review?page=0&sort=create_dt,desc&size=10&account_id=7',
        'body',
      ],
      deleteConsultingReview: [[2], 'contentsBaseApi DELETE /v1/consulting/review/2', 'body'],
      postConsultingReview: [[some], 'driverBaseApi POST /v1/consulting/review', 'payload', some],
    },
    newCarSaleCar: {
      getNewCarSaleCarList: [
        [{ sale_type: 'LEASE_RENT', sort: ['is_popular,desc', 'monthly_price,asc'] }],
        'driverBaseApi GET /v1/saleCar/model?sale_type=LEASE_RENT&sort=is_popular,desc&sort=monthly_price,asc',
        'payload',
      ],
      getNewCarSaleCarDetail: [
        [{ sale_type: 'LEASE_RENT', model_id: 2 }],
        'driverBaseApi GET /v1/saleCar/model?sale_type=LEASE_RENT&model_id=2',
        'payload',
      ],
      getNewCarSaleCarDetailList: [
        [{ sale_type: 'LEASE_RENT', model_id: 2 }],
        'driverBaseApi GET /v1/saleCar?sale_type=LEASE_RENT&model_id=2',
        'payload',
      ],
    },
    ineosGrenadier: { postIneosGrenadierEvent: [[], 'newPlatformBaseApi POST /v2/driver/event', 'body'] },
  },
);
