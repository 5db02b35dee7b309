import { asForm, testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { auth, temp, account, analytics } = kavrinApi;

const some = { some: 'fields' };

testRequests(
  { auth, temp, account, analytics },
  {
    auth: {
      signIn: [[some], 'userBaseApi POST /auth/sign-in', some],
      signUp: [[some], 'userBaseApi POST /auth/sign-up', some],
      sendResetPassMail: [['a@b.kr'], 'userBaseApi POST /auth/send-reset-pass', { email: 'a@b.kr' }],
      withdraw: [[7, some], 'userBaseApi DELETE /account/7', some],
      getAccessToken: [['old'], 'userBaseApi POST /auth/token', { refreshToken: 'old' }],
    },
    temp: {
      sendAuthMail: [[], 'tempAuthApi POST /auth/send-auth-mail'],
      getInitialUserInfo: [[], 'tempAuthApi GET /account/initial-user-info'],
    },
    account: {
      getUserProfile: [[], 'userBaseApi GET /auth/profile'],
      updateUserProfile: [
        [{ 'address[city]': '강남구', phone: undefined, profileImageUrl: '' }],
        'userBaseApi POST /auth/profile',
        asForm(['address[city]', '강남구'], ['profileImageUrl', '']),
      ],
      getJobList: [[], 'userBaseApi GET /job'],
      sendFcmPushNotification: [[some], 'newPlatformBaseApi POST /v2/driver/push', some],
      getUserSetting: [[], 'newPlatformBaseApi GET /v2/driver/account/detail'],
      putUserSetting: [[{ id: 3, ...some }], 'newPlatformBaseApi PUT /v2/driver/account/detail/3', some],
      getPushNotificationList: [
        [{ page: 0, size: 50 }],
        'newPlatformBaseApi GET /v2/driver/notification?page=0&size=50',
      ],
      updatePushNotificationReadState: [
        [{ ntcnDetailHstryId: 4, pushSndngId: 5 }],
        'newPlatformBaseApi PATCH /v2/driver/notification/4/read',
        { pushSndngId: 5 },
      ],
      getPushNotificationUnreadCount: [[], 'newPlatformBaseApi GET /v2/driver/notification/unread/count'],
      updateUserFcmToken: [[some], 'userBaseApi PUT /fcm/token', some],
      updateMarketingNotificationSetting: [
        [false],
        'userBaseApi POST /account/notification-setting',
        { notificationCategory: 'marketing', agree: false },
      ],
      updateTermsAgreeState: [
        [false],
        'userBaseApi POST /security/alim',
        { app_yn: 'N', sms_yn: 'N', email_yn: 'N', tm_yn: 'N' },
      ],
      getNotificationSetting: [[{ account_id: 7 }], 'driverBaseApi GET /v1/autoretail/account/7'],
      updateNotificationSetting: [[{ account_id: 7, ...some }], 'driverBaseApi PATCH /v1/autoretail/account/7', some],
    },
    analytics: { postEvent: [[some], 'analyticsBaseApi POST /v1/log/data', some] },
  },
);
