import { driverBaseApi, newPlatformBaseApi, userBaseApi } from '../clients';
import {
  type DriverPushRequest,
  job,
  type ProfileChanges,
  type PushNotification,
  pushNotification,
  type UserNotificationSetting,
  type UserSetting,
  userNotificationSetting,
  userProfile,
  userSetting,
} from './account.types';
import { list, nullable, number, page } from './shapes';
import { multipart, path, readBody } from './wire';

export const account = {
  getUserProfile: () => readBody(userBaseApi.get('/auth/profile'), { data: userProfile }),
  updateUserProfile: (changes: ProfileChanges) => readBody(userBaseApi.post('/auth/profile', multipart(changes))),
  getJobList: () => readBody(userBaseApi.get('/job'), { data: list(job) }),
  updateUserFcmToken: (token: { accountId: number; firebaseToken: string }) => userBaseApi.put('/fcm/token', token),
  updateMarketingNotificationSetting: (agree: boolean) =>
    userBaseApi.post('/account/notification-setting', { notificationCategory: 'marketing', agree }),
  /** The consent to advertising by app, SMS, mail and telephone. The setting above is stored separately. */
  updateTermsAgreeState: (agree: boolean) => {
    const yn = agree ? 'Y' : 'N';
    return userBaseApi.post('/security/alim', { app_yn: yn, sms_yn: yn, email_yn: yn, tm_yn: yn });
  },

  getUserSetting: () => readBody(newPlatformBaseApi.get('/v2/driver/account/detail'), { payload: userSetting }),
  putUserSetting: ({ id, ...setting }: UserSetting) =>
    readBody(newPlatformBaseApi.put(path`/v2/driver/account/detail/${id}`, setting)),

  sendFcmPushNotification: (push: DriverPushRequest) => readBody(newPlatformBaseApi.post('/v2/driver/push', push)),
  /** Pages count from 0. */
  getPushNotificationList: (params: { page: number; size: number }) =>
    readBody(newPlatformBaseApi.get('/v2/driver/notification', { params }), { payload: page(pushNotification) }),
  updatePushNotificationReadState: ({
    ntcnDetailHstryId,
    pushSndngId,
  }: Pick<PushNotification, 'ntcnDetailHstryId' | 'pushSndngId'>) =>
    newPlatformBaseApi.patch(path`/v2/driver/notification/${ntcnDetailHstryId}/read`, { pushSndngId }),
  getPushNotificationUnreadCount: () =>
    readBody(newPlatformBaseApi.get('/v2/driver/notification/unread/count'), { payload: number }),

  getNotificationSetting: ({ account_id }: { account_id: number }) =>
    readBody(driverBaseApi.get(path`/v1/autoretail/account/${account_id}`), {
      payload: nullable(userNotificationSetting),
    }),
  updateNotificationSetting: ({ account_id, ...changes }: { account_id: number } & Partial<UserNotificationSetting>) =>
    readBody(driverBaseApi.patch(path`/v1/autoretail/account/${account_id}`, changes)),
};
