import { createHash } from 'node:crypto';
import { testResponses } from '../../../test/responses';
import { kavrinApi } from '../kavrinApi';

const { auth, temp, account, analytics } = kavrinApi;

const MINJUN = 1001;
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

// For each call: an example, and the shape that the back end's reply must have.
testResponses(
  { auth, temp, account, analytics },
  {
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
      sendAuthMail: [() => temp.sendAuthMail(), 'anything'],
      getInitialUserInfo: [() => temp.getInitialUserInfo(), { data: {} }],
    },
    account: {
      getUserProfile: [account.getUserProfile, { data: profile }],
      updateUserProfile: [() => account.updateUserProfile({ drivingPeriod: '13' }), 'anything'],
      getJobList: [account.getJobList, { data: [{ jobId: 'number', jobClassifiedName: 'text' }] }],
      updateUserFcmToken: [() => account.updateUserFcmToken({ accountId: MINJUN, firebaseToken: 'phone' }), 'anything'],
      updateMarketingNotificationSetting: [() => account.updateMarketingNotificationSetting(true), 'anything'],
      updateTermsAgreeState: [() => account.updateTermsAgreeState(true), 'anything'],
      getUserSetting: [account.getUserSetting, { payload: setting }],
      putUserSetting: [async () => account.putUserSetting((await account.getUserSetting()).payload), 'anything'],
      sendFcmPushNotification: [
        () => account.sendFcmPushNotification({ appStngSe: 'VHCL_MNG', title: '지출', body: '등록', linkPath: '' }),
        'anything',
      ],
      getPushNotificationList: [
        () => account.getPushNotificationList({ page: 0, size: 50 }),
        {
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
          const [firstNotification] = (await account.getPushNotificationList({ page: 0, size: 50 })).payload.content;
          if (!firstNotification) throw new Error('no notifications');
          return account.updatePushNotificationReadState(firstNotification);
        },
        'anything',
      ],
      getPushNotificationUnreadCount: [account.getPushNotificationUnreadCount, { payload: 'number' }],
      getNotificationSetting: [() => account.getNotificationSetting({ account_id: MINJUN }), { payload: {} }],
      updateNotificationSetting: [
        () => account.updateNotificationSetting({ account_id: MINJUN, buymycar_notification_yn: false }),
        'anything',
      ],
    },
    analytics: {
      postEvent: [
        () => analytics.postEvent({ account_id: '', action: 'view', event_time: '', object_name: 'home' }),
        'anything',
      ],
    },
  },
);
