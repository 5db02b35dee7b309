import { createHash } from 'node:crypto';
import { lacks, type Promised } from '../../test/promised';
import { world } from '../../test/world';
import { setTempAuthorization } from './clients';
import { kavrinApi } from './kavrinApi';

const { auth, account, driver, vehicle, insuranceSponsoredEmergency: emergency, contents } = kavrinApi;

type Api = typeof kavrinApi;
type Reply<Call> = Call extends (...args: never) => Promise<infer Answer> ? Answer : never;
/** A call of each operation, and what its type promises of the answer. */
type Calls<Area extends keyof Api> = {
  [Name in keyof Api[Area]]: [call: () => Promise<Reply<Api[Area][Name]>>, promised: Promised<Reply<Api[Area][Name]>>];
};

const MINJUN = 1001;
const CAR = 2001;
const password = createHash('sha256').update('minjun1234').digest('hex');

const profile = {
  accountId: 'number',
  mail: 'text',
  accountNm: 'text',
  providerNm: 'text',
  marketingNotificationYN: 'boolean',
  createdAt: 'text',
  lastAccessDate: 'text',
} as const;
const setting = { id: 'number', isSmsExpenditureAuto: 'boolean', isPushExpenditureAuto: 'boolean' } as const;
const car = {
  vehicleId: 'number',
  isMainCar: 'boolean',
  status: 'text',
  nickname: 'text',
  owner: 'text',
  makerId: 'number',
  makerName: 'text',
  modelId: 'number',
  modelName: 'text',
  gradeId: 'number',
  gradeName: 'text',
} as const;
const named = { no: 'number', name: 'text' } as const;
const brand = { ...named, logoImage: 'text' } as const;
const header = {
  title: 'text',
  thumbnail: 'text',
  category_nm: 'text',
  category_id: 'number',
  view_type: 'text',
} as const;

const calls: {
  [Area in
    | 'auth'
    | 'temp'
    | 'account'
    | 'analytics'
    | 'driver'
    | 'vehicle'
    | 'insuranceSponsoredEmergency'
    | 'contents'
    | 'banner']: Calls<Area>;
} = {
  auth: {
    signIn: [
      () => auth.signIn({ mail: 'minjun@kavrin.test', providerNm: 'kavrin', password }),
      { data: { providerNm: 'text' } },
    ],
    signUp: [
      () =>
        auth.signUp({
          providerNm: 'kakao',
          providerId: 'kakao-new',
          mail: 'new@kavrin.test',
          accountNm: '정지호',
          profileImageUrl: null,
          phone: '010-4567-8901',
          birthday: '1985-11-02',
          marketingAgree: false,
        }),
      { data: { providerNm: 'text' } },
    ],
    sendResetPassMail: [() => auth.sendResetPassMail('minjun@kavrin.test'), 'anything'],
    withdraw: [() => auth.withdraw(MINJUN, { reasonId: 1, detailReasonId: 0, detailReason: '' }), 'anything'],
    getAccessToken: [() => auth.getAccessToken(`refresh-${MINJUN}`), { data: { accessToken: 'text' } }],
  },
  temp: {
    sendAuthMail: [() => kavrinApi.temp.sendAuthMail(), 'anything'],
    getInitialUserInfo: [() => kavrinApi.temp.getInitialUserInfo(), { data: { isValidated: 'boolean' } }],
  },
  account: {
    getUserProfile: [account.getUserProfile, { data: profile }],
    updateUserProfile: [() => account.updateUserProfile({ drivingPeriod: '13' }), 'anything'],
    getJobList: [account.getJobList, { data: [{ jobId: 'number', jobClassifiedName: 'text' }] }],
    updateUserFcmToken: [() => account.updateUserFcmToken({ accountId: MINJUN, firebaseToken: 'phone' }), 'anything'],
    updateMarketingNotificationSetting: [() => account.updateMarketingNotificationSetting(true), 'anything'],
    updateTermsAgreeState: [() => account.updateTermsAgreeState(true), 'anything'],
    getUserSetting: [account.getUserSetting, { success: 'boolean', payload: setting }],
    putUserSetting: [
      async () => account.putUserSetting((await account.getUserSetting()).payload),
      { success: 'boolean', payload: setting },
    ],
    sendFcmPushNotification: [
      () => account.sendFcmPushNotification({ appStngSe: 'VHCL_MNG', title: '지출', body: '등록', linkPath: '' }),
      'anything',
    ],
    getPushNotificationList: [
      () => account.getPushNotificationList({ page: 0, size: 50 }),
      {
        success: 'boolean',
        payload: {
          content: [
            {
              ntcnDetailHstryId: 'number',
              pushSndngId: 'number',
              title: 'text',
              body: 'text',
              sndngDt: 'text',
              isRead: 'boolean',
              appStngSe: 'text',
            },
          ],
        },
      },
    ],
    updatePushNotificationReadState: [
      async () => {
        const [first] = (await account.getPushNotificationList({ page: 0, size: 50 })).payload.content;
        if (!first) throw new Error('no notifications');
        return account.updatePushNotificationReadState(first);
      },
      'anything',
    ],
    getPushNotificationUnreadCount: [account.getPushNotificationUnreadCount, { success: 'boolean', payload: 'number' }],
    getNotificationSetting: [
      () => account.getNotificationSetting({ account_id: MINJUN }),
      {
        success: 'boolean',
        payload: {
          management_notification_yn: 'boolean',
          marketing_notification_yn: 'boolean',
          buymycar_notification_yn: 'boolean',
        },
      },
    ],
    updateNotificationSetting: [
      () => account.updateNotificationSetting({ account_id: MINJUN, buymycar_notification_yn: false }),
      'anything',
    ],
  },
  analytics: {
    postEvent: [
      () => kavrinApi.analytics.postEvent({ account_id: '', action: 'view', event_time: '', object_name: 'home' }),
      'anything',
    ],
  },
  driver: {
    getMyCars: [driver.getMyCars, { data: [car] }],
    registMyCar: [
      () =>
        driver.registMyCar({
          cho: 1,
          status: 'MANUAL',
          nickname: '',
          makerName: '기아',
          makerId: 2,
          modelName: '모닝',
          modelId: 201,
          gradeName: '1.0 트렌디',
          gradeId: 20101,
          vehicleImagePath: '',
          vehicleBrandLogoPath: '',
          vehicleNumber: '11가1111',
          fuelType: 'GASOLINE',
          owner: '',
        }),
      { data: car },
    ],
    updateMyCar: [() => driver.updateMyCar(CAR, { nickname: '붕붕이' }), { data: car }],
    removeMyCar: [() => driver.removeMyCar(CAR), 'anything'],
    getInsuranceCompanies: [
      driver.getInsuranceCompanies,
      [{ insuranceCompanyId: 'number', name: 'text', callNo: 'text', logoCopy: 'text' }],
    ],
    updateMyCarInsurance: [
      () => driver.updateMyCarInsurance(CAR, { insuranceCompanyId: 2, insuranceJoinDate: '20260301' }),
      'anything',
    ],
    getSponsoredInsurance: [() => driver.getSponsoredInsurance(CAR), [{}]],
    updateSponsoredInsurance: [
      () =>
        driver.updateSponsoredInsurance(
          { id_no: '8804121', car_no: '123가4567', insurance_subscriber: '김민준' },
          CAR,
          1,
        ),
      {},
    ],
    getReNewInsurance: [
      async () => {
        await driver.updateReNewInsurance({ vehicleId: CAR, insuranceId: 2, expecetedDate: '2027-01-12' });
        return driver.getReNewInsurance(CAR);
      },
      { success: 'boolean', payload: { insuranceId: 'text', insuranceName: 'text', expecetedDate: 'text' } },
    ],
    updateReNewInsurance: [
      () => driver.updateReNewInsurance({ vehicleId: CAR, insuranceId: 2, expecetedDate: '2027-01-12' }),
      'anything',
    ],
    removeReNewInsurance: [() => driver.removeReNewInsurance(CAR), 'anything'],
    requestInsuranceConsult: [
      () =>
        driver.requestInsuranceConsult({
          car_num: '123가4567',
          phone1: '010',
          phone2: '2345',
          phone3: '6789',
          name: '김민준',
          start_date: '2026-12-24',
        }),
      'anything',
    ],
    getNotices: [driver.getNotices, { data: [{ type: 'text', title: 'text', createdAt: 'text', contents: 'text' }] }],
    getFAQ: [
      driver.getFAQ,
      {
        data: [
          {
            question: 'text',
            asked: 'text',
            frequentlyAskedQuestionCategory: { frequentlyAskedQuestionCategoryId: 'number' },
          },
        ],
      },
    ],
    getVersions: [driver.getVersions, { minVersion: 'text', latestVersion: 'text' }],
    updateConnectedData: [() => driver.updateConnectedData(CAR), { data: car }],
    updateConnectedSetting: [
      async () => {
        await driver.updateConnectedData(CAR);
        return driver.updateConnectedSetting({ vehicleId: CAR, settingCategory: 'auto_input', agree: 0 });
      },
      'anything',
    ],
    releaseConnected: [() => driver.releaseConnected(CAR), 'anything'],
    getConnectedData: [() => driver.getConnectedData(CAR), 'anything'],
    getConnectedMileage: [
      async () => {
        await driver.updateConnectedData(CAR);
        return driver.getConnectedMileage(CAR);
      },
      { data: { mileage: 'number', connectedDate: 'text' } },
    ],
  },
  vehicle: {
    getCarInfoByOwner: [
      () => vehicle.getCarInfoByOwner({ owner: '김민준', carNumber: '157다2468' }),
      { data: { rst_code: 'number' } },
    ],
    getCarDetailInfoByOwner: [
      () => vehicle.getCarDetailInfoByOwner({ owner: '김민준', carNumber: '157다2468' }),
      'anything',
    ],
    getCarBrand: [() => vehicle.getCarBrand(5), { data: brand }],
    getEntireCarBrand: [vehicle.getEntireCarBrand, { data: [brand] }],
    getEntireCarModel: [() => vehicle.getEntireCarModel(5), { data: [named] }],
    getEntireCarGrade: [() => vehicle.getEntireCarGrade(501), { data: [named] }],
  },
  insuranceSponsoredEmergency: {
    getInsuranceSponsoredEmergencyInfo: [
      () => emergency.getInsuranceSponsoredEmergencyInfo({ vehicle_id: CAR }),
      { req_list: [{ request_code: 'text or number', call_date: 'text' }] },
    ],
    getInsuranceSponsoredEmergencyCount: [
      () => emergency.getInsuranceSponsoredEmergencyCount({ vehicle_id: CAR }),
      { totalCnt: 'number', usedCnt: 'number' },
    ],
    postInsuranceSponsoredEmergency: [
      () =>
        emergency.postInsuranceSponsoredEmergency({
          company: 'hyundai',
          vehicle_id: CAR,
          phone_no: '01023456789',
          service_code: 1,
          request_code: '6',
        }),
      { success: 'boolean', payload: { szRetCode: 'text' } },
    ],
  },
  contents: {
    getCategory: [
      contents.getCategory,
      {
        success: 'boolean',
        payload: [
          { code_id: 'number', sub_category_dto_list: [{ sub_category_id: 'number', sub_category_nm: 'text' }] },
        ],
      },
    ],
    getList: [
      () => contents.getList({ sorting_type: 'recent' }),
      { success: 'boolean', payload: { contents_list: [{ ...header, contents_id: 'number', contents_type: 'text' }] } },
    ],
    getDetail: [
      () => contents.getDetail({ contents_id: 140 }),
      {
        success: 'boolean',
        payload: {
          contents_header: header,
          content_detail_list: [{ contents_id: 'number', contents_detail_id: 'number' }],
        },
      },
    ],
  },
  banner: {
    getBanners: [
      () => kavrinApi.banner.getBanners({ funnel: 'MYCAR_MANAGE' }),
      [{ id: 'number', title: 'text', preview: { url: 'text' } }],
    ],
  },
};

const rows = Object.entries(calls).flatMap(([area, operations]) =>
  Object.entries(operations).map(([name, [call, promised]]) => [`${area}.${name}`, call, promised] as const),
);

test.each(rows)('the back end answers %s', async (_, call, promised) => {
  await world.signIn('minjun');
  setTempAuthorization('token-1004');
  expect(lacks(await call(), promised)).toEqual([]);
});
