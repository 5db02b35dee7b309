import { asForm, testRequests } from '../../../test/requests';
import { kavrinApi } from '../kavrinApi';

const { auth, temp, account, analytics } = kavrinApi;

const some = { some: 'fields' };

testRequests(
  { auth, temp, account, analytics },
  {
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
  },
);
