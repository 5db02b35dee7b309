import { driverBaseApi, newPlatformBaseApi, userBaseApi } from '../clients';
import type { ApiDataEnvelope, ApiPayloadEnvelope, PayloadPage } from '../envelopes';
import type {
  DriverPushRequest,
  Job,
  ProfileParts,
  PushNotification,
  UserNotificationSetting,
  UserProfile,
  UserSetting,
} from './account.types';
import { body, multipart, path } from './wire';

export const account = {
  getUserProfile: () => body<ApiDataEnvelope<UserProfile>>(userBaseApi.get('/auth/profile')),
  updateUserProfile: (parts: ProfileParts) => body<unknown>(userBaseApi.post('/auth/profile', multipart(parts))),
  getJobList: () => body<ApiDataEnvelope<Job[]>>(userBaseApi.get('/job')),
  updateUserFcmToken: (token: { accountId: number; firebaseToken: string }) => userBaseApi.put('/fcm/token', token),
  updateMarketingNotificationSetting: (agree: boolean) =>
    userBaseApi.post('/account/notification-setting', { notificationCategory: 'marketing', agree }),
  updateTermsAgreeState: (agree: boolean) => {
    const yn = agree ? 'Y' : 'N';
    return userBaseApi.post('/security/alim', { app_yn: yn, sms_yn: yn, email_yn: yn, tm_yn: yn });
  },

  getUserSetting: () => body<ApiPayloadEnvelope<UserSetting>>(newPlatformBaseApi.get('/v2/driver/account/detail')),
  putUserSetting: ({ id, ...setting }: UserSetting) =>
    body<ApiPayloadEnvelope<UserSetting>>(newPlatformBaseApi.put(path`/v2/driver/account/detail/${id}`, setting)),

  sendFcmPushNotification: (push: DriverPushRequest) => body<unknown>(newPlatformBaseApi.post('/v2/driver/push', push)),
  /** Pages count from 0. */
  getPushNotificationList: (params: { page: number; size: number }) =>
    body<ApiPayloadEnvelope<PayloadPage<PushNotification>>>(
      newPlatformBaseApi.get('/v2/driver/notification', { params }),
    ),
  updatePushNotificationReadState: ({
    ntcnDetailHstryId,
    pushSndngId,
  }: Pick<PushNotification, 'ntcnDetailHstryId' | 'pushSndngId'>) =>
    newPlatformBaseApi.patch(path`/v2/driver/notification/${ntcnDetailHstryId}/read`, { pushSndngId }),
  getPushNotificationUnreadCount: () =>
    body<ApiPayloadEnvelope<number>>(newPlatformBaseApi.get('/v2/driver/notification/unread/count')),

  getNotificationSetting: ({ account_id }: { account_id: number }) =>
    body<ApiPayloadEnvelope<UserNotificationSetting>>(driverBaseApi.get(path`/v1/autoretail/account/${account_id}`)),
  updateNotificationSetting: ({ account_id, ...changes }: { account_id: number } & Partial<UserNotificationSetting>) =>
    body<unknown>(driverBaseApi.patch(path`/v1/autoretail/account/${account_id}`, changes)),
};
