import { createHash } from 'node:crypto';
import { testResponses } from '../../../test/responses';
import { kavrinApi } from '../kavrinApi';

const { auth, temp, account, analytics } = kavrinApi;

const MINJUN = 1001;
const password = createHash('sha256').update('minjun1234').digest('hex');

// For each call: an example.
testResponses(
  { auth, temp, account, analytics },
  {
    auth: {
      signIn: () => auth.signIn({ mail: 'minjun@kavrin.test', providerNm: 'kavrin', password }),
      signUp: () =>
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
      sendResetPassMail: () => auth.sendResetPassMail('minjun@kavrin.test'),
      withdraw: () => auth.withdraw(MINJUN, { reasonId: 1, detailReasonId: 0, detailReason: '' }),
      getAccessToken: () => auth.getAccessToken(`refresh-${MINJUN}`),
    },
    temp: {
      sendAuthMail: () => temp.sendAuthMail(),
      getInitialUserInfo: () => temp.getInitialUserInfo(),
    },
    account: {
      getUserProfile: account.getUserProfile,
      updateUserProfile: () => account.updateUserProfile({ drivingPeriod: '13' }),
      getJobList: account.getJobList,
      updateUserFcmToken: () => account.updateUserFcmToken({ accountId: MINJUN, firebaseToken: 'phone' }),
      updateMarketingNotificationSetting: () => account.updateMarketingNotificationSetting(true),
      updateTermsAgreeState: () => account.updateTermsAgreeState(true),
      getUserSetting: account.getUserSetting,
      putUserSetting: async () => account.putUserSetting((await account.getUserSetting()).payload),
      sendFcmPushNotification: () =>
        account.sendFcmPushNotification({ appStngSe: 'VHCL_MNG', title: '지출', body: '등록', linkPath: '' }),
      getPushNotificationList: () => account.getPushNotificationList({ page: 0, size: 50 }),
      updatePushNotificationReadState: async () => {
        const [firstNotification] = (await account.getPushNotificationList({ page: 0, size: 50 })).payload.content;
        if (!firstNotification) throw new Error('no notifications');
        return account.updatePushNotificationReadState(firstNotification);
      },
      getPushNotificationUnreadCount: account.getPushNotificationUnreadCount,
      getNotificationSetting: () => account.getNotificationSetting({ account_id: MINJUN }),
      updateNotificationSetting: () =>
        account.updateNotificationSetting({ account_id: MINJUN, buymycar_notification_yn: false }),
    },
    analytics: {
      postEvent: () => analytics.postEvent({ account_id: '', action: 'view', event_time: '', object_name: 'home' }),
    },
  },
);
