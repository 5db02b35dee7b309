import type { ApiDataEnvelope, ApiPayloadEnvelope } from '@/api/envelopes';
import type { Job, UserNotificationSetting, UserProfile, UserSetting } from '@/api/rest/account.types';
import { localSettings } from '@/core/settings.types';
import { keepUpload } from '../files';
import { keyed } from '../gateway';
import { httpError } from '../httpError';
import { del, get, patch, post, put } from '../route';
import { Upload } from '../upload';
import { addressRoutes } from './addresses';
import { identityRoutes } from './identityPages';
import { mailRoutes } from './mails';
import type { Account } from './seed';
import { jobs } from './seed';
import { signRoutes } from './sign';

const { NEW_CAR_DRIVER_KEY, NEW_CAR_ANALYTICS_KEY } = localSettings('');

const notificationsOf = ({ profile, notifications }: Account): UserNotificationSetting => ({
  ...notifications,
  marketing_notification_yn: profile.marketingNotificationYN,
});

export const accountRoutes = [
  ...signRoutes,
  ...mailRoutes,
  ...identityRoutes,
  ...addressRoutes,
  get('/api/auth/account/initial-user-info', ({ me }) => ({ data: { isValidated: me().isValidated } })),
  get('/api/auth/auth/profile', ({ me }): ApiDataEnvelope<UserProfile> => ({ data: me().profile })),
  post('/api/auth/auth/profile', ({ world, me, body }) => {
    const { profile } = me();
    const fields = body as Record<string, string | Upload>;
    for (const [name, value] of Object.entries(fields)) {
      const part = /^address\[(\w+)]$/.exec(name)?.[1];
      if (value instanceof Upload) profile.profileImageUrl = keepUpload(world, value);
      else if (part)
        profile.address = { address: '', detailAddress: '', postcode: '', city: '', ...profile.address, [part]: value };
      else if (name === 'jobId') profile.job = jobs.find(({ jobId }) => jobId === Number(value)) ?? profile.job;
      else if (name === 'drivingPeriod') profile.drivingPeriod = value === '' ? null : Number(value);
      else if (['phone', 'birthday', 'gender', 'profileImageUrl'].includes(name))
        Object.assign(profile, { [name]: value });
    }
    return { data: profile };
  }),
  get('/api/auth/job', (): ApiDataEnvelope<Job[]> => ({ data: jobs })),
  put('/api/auth/fcm/token', ({ me, body }) => {
    me().pushToken = (body as { firebaseToken: string }).firebaseToken;
    return { data: null };
  }),
  post('/api/auth/account/notification-setting', ({ me, body }) => {
    me().profile.marketingNotificationYN = (body as { agree: boolean }).agree;
    return { data: null };
  }),
  post('/api/auth/security/alim', ({ me, body }) => {
    me().profile.app_yn = (body as { app_yn: 'Y' | 'N' }).app_yn;
    return { data: null };
  }),
  get(
    '/api/vehicle/v2/driver/account/detail',
    ({ me }): ApiPayloadEnvelope<UserSetting> => ({ success: true, payload: me().setting }),
  ),
  put('/api/vehicle/v2/driver/account/detail/:id', ({ me, params, body }) => {
    const account = me();
    if (Number(params.id) !== account.setting.id) throw httpError(403, 'another account');
    account.setting = { ...account.setting, ...(body as object) };
    return { success: true, payload: account.setting };
  }),
  ...keyed('x-api-key', NEW_CAR_DRIVER_KEY, [
    get('/api/newcar/v1/autoretail/account/:account_id', ({ me }) => ({
      success: true,
      payload: notificationsOf(me()),
    })),
    patch('/api/newcar/v1/autoretail/account/:account_id', ({ me, body }) => {
      const account = me();
      const { marketing_notification_yn: agree, ...others } = body as Partial<UserNotificationSetting>;
      Object.assign(account.notifications, others);
      // The switch is the consent to marketing, as its notice says.
      if (agree !== undefined) {
        Object.assign(account.profile, { marketingNotificationYN: agree, app_yn: agree ? 'Y' : 'N' });
      }
      return { success: true, payload: notificationsOf(account) };
    }),
  ]),
  post('/api/platform/v1/marketing/flarelane/track', ({ me }) => void me()),
  del('/api/platform/v1/marketing/flarelane/users', ({ me }) => void me()),
  ...keyed('x-api-key', NEW_CAR_ANALYTICS_KEY, [
    post('/api/newcar/v1/log/data', () => ({ success: true, payload: null })),
  ]),
];
