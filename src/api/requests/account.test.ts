import { asForm, testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { auth, temp, account, analytics } = kavrinApi;

/** For calls that pass on whatever fields they get. */
const anyFields = { some: 'fields' };

// For each call: its arguments, the request that it must send, and the body of that request.
testRequests(
  { auth, temp, account, analytics },
  {
    auth: {
      signIn: [[anyFields], 'userBaseApi POST /auth/sign-in', anyFields],
      signUp: [[anyFields], 'userBaseApi POST /auth/sign-up', anyFields],
      sendResetPassMail: [['a@b.kr'], 'userBaseApi POST /auth/send-reset-pass', { email: 'a@b.kr' }],
      withdraw: [[7, anyFields], 'userBaseApi DELETE /account/7', anyFields],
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
      sendFcmPushNotification: [[anyFields], 'newPlatformBaseApi POST /v2/driver/push', anyFields],
      getUserSetting: [[], 'newPlatformBaseApi GET /v2/driver/account/detail'],
      putUserSetting: [[{ id: 3, ...anyFields }], 'newPlatformBaseApi PUT /v2/driver/account/detail/3', anyFields],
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
      updateUserFcmToken: [[anyFields], 'userBaseApi PUT /fcm/token', anyFields],
      updateMarketingNotificationSetting: [
        [false],
        'userBaseApi POST /account/notification-setting',
        { notificationCategory: 'marketing', agree: false },
      ],
      updateTermsAgreeState: [
        [true],
        'userBaseApi POST /security/alim',
        { app_yn: 'Y', sms_yn: 'Y', email_yn: 'Y', tm_yn: 'Y' },
      ],
      getNotificationSetting: [[{ account_id: 7 }], 'driverBaseApi GET /v1/autoretail/account/7'],
      updateNotificationSetting: [
        [{ account_id: 7, ...anyFields }],
        'driverBaseApi PATCH /v1/autoretail/account/7',
        anyFields,
      ],
    },
    analytics: { postEvent: [[anyFields], 'analyticsBaseApi POST /v1/log/data', anyFields] },
  },
);
