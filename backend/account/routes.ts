import type { ApiDataEnvelope, ApiPayloadEnvelope } from '@/api/envelopes';
import type { Job, UserNotificationSetting, UserProfile, UserSetting } from '@/api/rest/account.types';
import { localSettings } from '@/core/settings.types';
import { storeUpload } from '../files';
import { requireApiKey } from '../gateway';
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
  /** Null until the user has confirmed the address: the app must not take that for a failed call. */
  get('/api/auth/account/initial-user-info', ({ requireAccount }) => ({
    data: { isValidated: requireAccount().isValidated || null },
  })),
  get(
    '/api/auth/auth/profile',
    ({ requireAccount }): ApiDataEnvelope<UserProfile> => ({ data: requireAccount().profile }),
  ),
  post('/api/auth/auth/profile', ({ world, requireAccount, body }) => {
    const { profile } = requireAccount();
    const fields = body as Record<string, string | Upload>;
    for (const [name, value] of Object.entries(fields)) {
      // "address[city]"
      const addressPart = /^address\[(\w+)]$/.exec(name)?.[1];
      if (value instanceof Upload) profile.profileImageUrl = storeUpload(world, value);
      else if (addressPart)
        profile.address = {
          address: '',
          detailAddress: '',
          postcode: '',
          city: '',
          ...profile.address,
          [addressPart]: value,
        };
      else if (name === 'jobId') profile.job = jobs.find(({ jobId }) => jobId === Number(value)) ?? profile.job;
      else if (name === 'drivingPeriod') profile.drivingPeriod = value === '' ? null : Number(value);
      else if (['phone', 'birthday', 'gender', 'profileImageUrl'].includes(name))
        Object.assign(profile, { [name]: value });
    }
    return { data: profile };
  }),
  get('/api/auth/job', (): ApiDataEnvelope<Job[]> => ({ data: jobs })),
  put('/api/auth/fcm/token', ({ requireAccount, body }) => {
    requireAccount().pushToken = (body as { firebaseToken: string }).firebaseToken;
    return { data: null };
  }),
  post('/api/auth/account/notification-setting', ({ requireAccount, body }) => {
    requireAccount().profile.marketingNotificationYN = (body as { agree: boolean }).agree;
    return { data: null };
  }),
  post('/api/auth/security/alim', ({ requireAccount, body }) => {
    requireAccount().profile.app_yn = (body as { app_yn: 'Y' | 'N' }).app_yn;
    return { data: null };
  }),
  get(
    '/api/vehicle/v2/driver/account/detail',
    ({ requireAccount }): ApiPayloadEnvelope<UserSetting> => ({ success: true, payload: requireAccount().setting }),
  ),
  put('/api/vehicle/v2/driver/account/detail/:id', ({ requireAccount, params, body }) => {
    const account = requireAccount();
    if (Number(params.id) !== account.setting.id) throw httpError(403, 'another account');
    account.setting = { ...account.setting, ...(body as object) };
    return { success: true, payload: account.setting };
  }),
  ...requireApiKey('x-api-key', NEW_CAR_DRIVER_KEY, [
    get('/api/newcar/v1/autoretail/account/:account_id', ({ requireAccount }) => ({
      success: true,
      payload: notificationsOf(requireAccount()),
    })),
    patch('/api/newcar/v1/autoretail/account/:account_id', ({ requireAccount, body }) => {
      const account = requireAccount();
      const { marketing_notification_yn: agree, ...otherSwitches } = body as Partial<UserNotificationSetting>;
      Object.assign(account.notifications, otherSwitches);
      // The consent to the marketing terms, `app_yn`, stays as it is.
      if (typeof agree === 'boolean') account.profile.marketingNotificationYN = agree;
      return { success: true, payload: notificationsOf(account) };
    }),
  ]),
  post('/api/platform/v1/marketing/flarelane/track', ({ requireAccount }) => void requireAccount()),
  del('/api/platform/v1/marketing/flarelane/users', ({ requireAccount }) => void requireAccount()),
  ...requireApiKey('x-api-key', NEW_CAR_ANALYTICS_KEY, [
    post('/api/newcar/v1/log/data', () => ({ success: true, payload: null })),
  ]),
];
