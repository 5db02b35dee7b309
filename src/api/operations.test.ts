import type { QueryFunctionContext } from '@tanstack/react-query';
import { settings } from '@/core/settings';
import { kavrinApi } from './kavrinApi';
import { accountQuery } from './queries/account';
import { carPurchaseQuery } from './queries/carPurchase';
import { applyInstantDeliveryQuery } from './queries/instantDelivery';
import { matchingQueryOption } from './queries/matching';
import { newCarQuery, recommendCarQuery } from './queries/newCar';
import { readNotificationQuery } from './queries/readNotification';
import { recordRequests } from './recorder';

const recorder = recordRequests();
const ANSWER = { success: true, data: 'data', payload: 'payload' };
beforeEach(() => {
  recorder.sent.length = 0;
  recorder.reply = () => Response.json(ANSWER);
});

/** Arguments, the request, what of the reply is handed on, and what is sent. */
type Case = [args: unknown[], request: string, result: 'body' | 'payload' | 'reply' | 'own', sent?: unknown];

const some = { some: 'fields' };
const photo = new File(['pixels'], 'front.png', { type: 'image/png' });
const asForm = (...parts: [string, string][]) => ({ form: parts });

const cases: { [Module in keyof typeof kavrinApi]: Record<keyof (typeof kavrinApi)[Module], Case> } = {
  auth: {
    signIn: [[some], 'userBaseApi POST /auth/sign-in', 'body', some],
    signUp: [[some], 'userBaseApi POST /auth/sign-up', 'body', some],
    sendResetPassMail: [['a@b.kr'], 'userBaseApi POST /auth/send-reset-pass', 'reply', { email: 'a@b.kr' }],
    withdraw: [[7, some], 'userBaseApi DELETE /account/7', 'reply', some],
    getAccessToken: [['old'], 'userBaseApi POST /auth/token', 'body', { refreshToken: 'old' }],
  },
  temp: {
    sendAuthMail: [[], 'tempAuthApi POST /auth/send-auth-mail', 'reply'],
    getInitialUserInfo: [[], 'tempAuthApi GET /account/initial-user-info', 'body'],
  },
  account: {
    getUserProfile: [[], 'userBaseApi GET /auth/profile', 'body'],
    updateUserProfile: [
      [{ 'address[city]': '강남구', phone: undefined, profileImageUrl: '' }],
      'userBaseApi POST /auth/profile',
      'body',
      asForm(['address[city]', '강남구'], ['profileImageUrl', '']),
    ],
    getJobList: [[], 'userBaseApi GET /job', 'body'],
    sendFcmPushNotification: [[some], 'newPlatformBaseApi POST /v2/driver/push', 'body', some],
    getUserSetting: [[], 'newPlatformBaseApi GET /v2/driver/account/detail', 'body'],
    putUserSetting: [[{ id: 3, ...some }], 'newPlatformBaseApi PUT /v2/driver/account/detail/3', 'body', some],
    getPushNotificationList: [
      [{ page: 0, size: 50 }],
      'newPlatformBaseApi GET /v2/driver/notification?page=0&size=50',
      'body',
    ],
    updatePushNotificationReadState: [
      [{ ntcnDetailHstryId: 4, pushSndngId: 5 }],
      'newPlatformBaseApi PATCH /v2/driver/notification/4/read',
      'reply',
      { pushSndngId: 5 },
    ],
    getPushNotificationUnreadCount: [[], 'newPlatformBaseApi GET /v2/driver/notification/unread/count', 'body'],
    updateUserFcmToken: [[some], 'userBaseApi PUT /fcm/token', 'reply', some],
    updateMarketingNotificationSetting: [
      [false],
      'userBaseApi POST /account/notification-setting',
      'reply',
      { notificationCategory: 'marketing', agree: false },
    ],
    updateTermsAgreeState: [
      [false],
      'userBaseApi POST /security/alim',
      'reply',
      { app_yn: 'N', sms_yn: 'N', email_yn: 'N', tm_yn: 'N' },
    ],
    getNotificationSetting: [[{ account_id: 7 }], 'driverBaseApi GET /v1/autoretail/account/7', 'body'],
    updateNotificationSetting: [
      [{ account_id: 7, ...some }],
      'driverBaseApi PATCH /v1/autoretail/account/7',
      'body',
      some,
    ],
  },
  analytics: { postEvent: [[some], 'analyticsBaseApi POST /v1/log/data', 'reply', some] },
  driver: {
    getMyCars: [[], 'platformBaseApi GET /vehicles', 'body'],
    registMyCar: [[some], 'platformBaseApi POST /vehicles', 'body', some],
    updateMyCar: [
      [1, { isMainCar: 'true' }],
      'platformBaseApi PATCH /vehicles/1',
      'body',
      asForm(['isMainCar', 'true']),
    ],
    updateMyCarInsurance: [[1, some], 'platformBaseApi PATCH /vehicles/1/insurance', 'body', some],
    updateSponsoredInsurance: [[some, 1, 2], 'platformBaseApi POST /insurances/1/2', 'body', some],
    getSponsoredInsurance: [[1], 'platformBaseApi GET /insurances/1', 'body'],
    getReNewInsurance: [[1], 'reNewInsuranceBaseApi GET /v2/driver/insurance/expected/1', 'body'],
    updateReNewInsurance: [[some], 'reNewInsuranceBaseApi POST /v2/driver/insurance/expected', 'body', some],
    removeReNewInsurance: [[1], 'reNewInsuranceBaseApi DELETE /v2/driver/insurance/expected/1', 'body'],
    requestInsuranceConsult: [
      [{ name: '김카', next_col: 'of the caller' }],
      'insuranceConsultBaseApi POST /api/tm_regist/',
      'body',
      {
        urlEncoded: {
          name: '김카',
          p_code: settings.INSURANCE_PARTNER_CODE,
          next_col: 'tm_regist',
          estimate_type: 'CM',
        },
      },
    ],
    removeMyCar: [[1], 'platformBaseApi DELETE /vehicles/1', 'body'],
    getInsuranceCompanies: [[], 'platformBaseApi GET /insurances/companies', 'body'],
    getNotices: [[], 'platformBaseApi GET /notices', 'body'],
    getFAQ: [[], 'platformBaseApi GET /faqs', 'body'],
    getVersions: [[], 'platformBaseApi GET /app-config', 'body'],
    updateConnectedData: [[1], 'platformBaseApi POST /vehicle-connected/data', 'body', { vehicleId: 1 }],
    updateConnectedSetting: [[some], 'platformBaseApi POST /vehicle-connected/settings', 'body', some],
    releaseConnected: [[1], 'platformBaseApi DELETE /vehicle-connected', 'body', { vehicleId: 1 }],
    getConnectedData: [[1], 'platformBaseApi GET /vehicle-connected/data/1', 'body'],
    getConnectedMileage: [[1], 'platformBaseApi GET /vehicle-connected/data/mileage/1', 'body'],
  },
  vehicle: {
    getCarInfoByOwner: [
      [{ owner: '(주)카&카', carNumber: '12가3456' }],
      'vehicleBaseApi GET /used-vehicles?owner=(주)카%26카&carNumber=12가3456',
      'body',
    ],
    getCarDetailInfoByOwner: [[some], 'vehicleBaseApi GET /used-vehicles/detail?some=fields', 'body'],
    getCarBrand: [[7], 'vehicleBaseApi GET /brands/7', 'body'],
    getEntireCarBrand: [[], 'vehicleBaseApi GET /brands', 'body'],
    getEntireCarModel: [[7], 'vehicleBaseApi GET /models?makerId=7&skip=0&take=10000&showAll=true', 'body'],
    getEntireCarGrade: [[8], 'vehicleBaseApi GET /grades?modelId=8&skip=0&take=10000', 'body'],
  },
  insuranceSponsoredEmergency: {
    getInsuranceSponsoredEmergencyInfo: [
      [{ vehicle_id: 1 }],
      'driverBaseApi GET /v1/driver/insurance/info/1',
      'payload',
    ],
    getInsuranceSponsoredEmergencyCount: [
      [{ vehicle_id: 1 }],
      'driverBaseApi GET /v1/driver/insurance/hicarCnt/1',
      'payload',
    ],
    postInsuranceSponsoredEmergency: [
      [{ company: 'hyundai', ...some }],
      'driverBaseApi POST /v1/driver/insurance/hyundai',
      'body',
      some,
    ],
  },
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
  contents: {
    getCategory: [[], 'contentsBaseApi GET /v1/contents/category', 'body'],
    // For what these two make of the reply see rest/contents.test.ts.
    getList: [[{ page_no: 1 }], 'contentsBaseApi GET /v1/contents/list2?page_no=1', 'own'],
    getDetail: [[{ contents_id: 12 }], 'contentsBaseApi GET /v1/contents/data?contents_id=12', 'own'],
  },
  banner: {
    getBanners: [
      [{ funnel: 'LAYER_POPUP' }],
      'bannerBaseApi GET /app-banners?funnel=LAYER_POPUP&visible_from_lte=2026-03-01 01:00:00&visible_to_gt=2026-03-01 01:00:00&_sort=weight:DESC',
      'body',
    ],
  },
  payment: {
    getServiceHistory: [[7], 'paymentBaseApi GET /v1/pay/service/history?account_id=7', 'body'],
    getCardList: [[7], 'paymentBaseApi GET /v1/pay/card?account_id=7', 'body'],
    deleteCard: [[some], 'paymentBaseApi POST /v1/pay/delete', 'reply', some],
    postSetMasterCard: [[some], 'paymentBaseApi PUT /v1/pay/master-card', 'reply', some],
    postCreditCard: [[some], 'paymentBaseApi POST /v1/pay/regist', 'reply', some],
  },
  point: {
    getPoint: [[5], 'pointBaseApi GET /v1/point/5', 'body'],
    getPointAccumulationList: [[5], 'pointBaseApi GET /v1/point/5/list?account_id=5&pageNo=0', 'body'],
    getDisappearScheduledPoint: [[5], 'pointBaseApi GET /v1/point/5/expired', 'body'],
  },
  coupon: {
    getCouponList: [[5], 'pointBaseApi GET /v1/coupon/5', 'body'],
    postCoupon: [[some], 'pointBaseApi POST /v1/coupon', 'body', some],
  },
  vehicleInspection: {
    getVehicleInspectHistory: [[7], 'vehicleInspectionBaseApi GET /vehicle-inspect/history/internal/7', 'body'],
    createEstimation: [[some], 'vehicleInspectionBaseApi POST /vehicle-inspect/create', 'body', some],
    updateVehicleVin: [[some, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/update/vin', 'body', some],
    updatePosition: [[some, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/update', 'body', some],
    postInspectImage: [
      [{ file: photo }, 'e1'],
      'vehicleInspectionBaseApi POST /vehicle-inspect/e1',
      'body',
      asForm(['file', 'front.png image/png']),
    ],
    postInspectImageList: [[[some], 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/images', 'reply', [some]],
    deleteInspectImage: [[some], 'vehicleInspectionBaseApi DELETE /vehicle-inspect/image', 'reply', some],
    getFeedbackStatus: [[7], 'vehicleInspectionBaseApi GET /vehicle-inspect/feedback/7', 'body'],
    getEstimationSummary: [['e1'], 'vehicleInspectionBaseApi GET /vehicle-inspect/summary/e1', 'body'],
    getEstimationDetail: [['e1'], 'vehicleInspectionBaseApi GET /vehicle-inspect/detail/e1', 'body'],
    createEmptyFeedback: [[some], 'vehicleInspectionBaseApi POST /vehicle-inspect/create-empty-feedback', 'body', some],
    postUserFeedback: [[some, 'e1'], 'vehicleInspectionBaseApi POST /vehicle-inspect/e1/feedback', 'body', some],
  },
  drivingRecords: {
    getDrivingRecords: [
      [{ vehicle_id: 3 }],
      'driverBaseApi GET /v1/driver/drivinglog?per_page=9999&vehicle_id=3',
      'body',
    ],
    getPossibleDriving: [[some], 'driverBaseApi GET /v1/driver/drivingLog/possible?some=fields', 'body'],
    getPossibleExceptTodayDriving: [
      [some],
      'driverBaseApi GET /v1/driver/drivingLog/possibleExceptToday?some=fields',
      'body',
    ],
    postDrivingRecords: [[some], 'driverBaseApi POST /v1/driver/drivinglog', 'payload', some],
    putDrivingRecords: [[some], 'driverBaseApi PUT /v1/driver/drivinglog', 'payload', some],
    deleteDrivingRecords: [[some], 'driverBaseApi DELETE /v1/driver/drivinglog', 'payload', some],
  },
  expenseRecords: {
    getExpenseRecords: [[some], 'driverBaseApi GET /v1/driver/expenditurelog?per_page=999&some=fields', 'body'],
    postExpenseRecords: [[some], 'driverBaseApi POST /v1/driver/bulk/expenditurelog', 'body', some],
    putExpenseRecords: [[some], 'driverBaseApi PUT /v1/driver/bulk/expenditurelog', 'body', some],
    deleteExpenseRecords: [[some], 'driverBaseApi DELETE /v1/driver/bulk/expenditurelog', 'body', some],
  },
  repairRecords: {
    getRepairRecords: [[{ vehicleId: 3 }], 'driverBaseApi GET /v1/driver/inspectionItem?vehicle_id=3', 'body'],
    getRepairDetailRecords: [
      [{ vehicleId: 3, vehicleInspectionItemId: 4 }],
      'driverBaseApi GET /v1/driver/inspectionItem/3/4',
      'body',
    ],
    postRepairRecords: [[some], 'driverBaseApi POST /v1/driver/inspectionItem', 'body', some],
    putRepairRecords: [[some], 'driverBaseApi PUT /v1/driver/inspectionItem', 'body', some],
    putResetRepairRecords: [[some], 'driverBaseApi PUT /v1/driver/inspectionItem/init', 'body', some],
    deleteExpenseRecords: [[some], 'driverBaseApi DELETE /v1/driver/inspectionItem', 'body', some],
  },
};

/** The body in the words of the cases. */
async function sentBody({ headers, body }: (typeof recorder.sent)[number]) {
  const type = headers['content-type'] ?? '';
  if (!body) return undefined;
  if (type.startsWith('application/x-www-form-urlencoded')) {
    return { urlEncoded: Object.fromEntries(new URLSearchParams(body)) };
  }
  if (!type.startsWith('multipart/form-data')) return JSON.parse(body);
  const form = await new Response(body, { headers }).formData();
  return asForm(
    ...[...(form as unknown as Iterable<[string, string | File]>)].map(([name, part]): [string, string] => [
      name,
      typeof part === 'string' ? part : `${part.name} ${part.type}`,
    ]),
  );
}

const results = {
  body: ANSWER,
  payload: ANSWER.payload,
  reply: expect.objectContaining({ status: 200, data: ANSWER }),
};

const operations = Object.entries(cases).flatMap(([area, rows]) =>
  Object.entries(rows).map(([name, [args, request, result, sent]]) => {
    const operation = Reflect.get(Reflect.get(kavrinApi, area), name) as (...args: unknown[]) => Promise<unknown>;
    return { name: `${area}.${name}`, operation, args, request, result, sent };
  }),
);

test.each(operations)('$name', async ({ operation, args, request, result, sent }) => {
  if (result === 'own') recorder.reply = () => Response.json({});
  jest.useFakeTimers({ now: new Date('2026-03-01T10:00:00+09:00'), doNotFake: ['setImmediate', 'nextTick'] });
  const answer = await operation(...args);
  jest.useRealTimers();
  const [call] = recorder.sent;
  if (!call) throw new Error('nothing was sent');
  expect(`${call.client} ${call.method} ${call.path}`).toBe(request);
  expect(await sentBody(call)).toEqual(sent);
  if (result !== 'own') expect(answer).toEqual(results[result]);
});

test('an absent payload becomes null, which the cache can hold', async () => {
  recorder.reply = () => Response.json({ success: true });
  expect(await kavrinApi.newCar.getDealerInfo({ dealer_id: 1 })).toBeNull();
  expect(await kavrinApi.contents.getDetail({ contents_id: 1 })).toBeNull();
});

const models = { brandId: 3, sort: 'RANK', size: 100 } as const;
const params = { gradeId: 4 };
test.each([
  [carPurchaseQuery.getNewNotification(), ['getNewNotification'], 'kavrinUrl GET /car-purchase/new/notification'],
  [accountQuery.getUserProfile(), ['user_account_profile'], 'userBaseApi GET /auth/profile'],
  [
    matchingQueryOption.getSuggestionCount(),
    ['getSuggestionCount'],
    'platformBaseUrl GET /v1/matching/suggestion/count',
  ],
  [
    newCarQuery.getBrandModelList(models),
    ['getBrandModelList', models],
    'kavrinUrl GET /cars/brands/3/models?sort=RANK&size=100',
  ],
  [applyInstantDeliveryQuery.getCarList(), ['getCarList'], 'kavrinUrl GET /instant-delivery-cars'],
  [
    applyInstantDeliveryQuery.getCarDetail({ id: 5 }),
    ['getCarDetail', { id: 5 }],
    'kavrinUrl GET /instant-delivery-cars/5',
  ],
  [
    readNotificationQuery.getNotificationCount(),
    ['push_notification_unread_count'],
    'newPlatformBaseApi GET /v2/driver/notification/unread/count',
  ],
  [
    recommendCarQuery.getRecommendList(params),
    ['getRecommendList', params],
    'kavrinUrl GET /analytical-car/recommend?gradeId=4',
  ],
])('query %#', async ({ queryKey, queryFn }, key, request) => {
  expect(queryKey).toEqual(key);
  const fetch = queryFn as (context: QueryFunctionContext) => Promise<unknown>;
  expect(await fetch({} as QueryFunctionContext)).toEqual(ANSWER);
  expect(recorder.sent.map(({ client, method, path }) => `${client} ${method} ${path}`)).toEqual([request]);
});
