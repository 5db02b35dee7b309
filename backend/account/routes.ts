import { createHash } from 'node:crypto';
import type { ApiDataEnvelope, ApiPayloadEnvelope } from '@/api/envelopes';
import type { Job, UserNotificationSetting, UserProfile, UserSetting } from '@/api/rest/account.types';
import type { AuthUser, SignInBody } from '@/api/rest/auth.types';
import { localSettings } from '@/core/settings.types';
import { keepUpload } from '../files';
import { keyed } from '../gateway';
import { refusal } from '../refusal';
import { del, get, patch, post, put } from '../route';
import { tokenOf } from '../session';
import { Upload } from '../upload';
import type { Account } from './seed';
import { jobs } from './seed';

const { NEW_CAR_DRIVER_KEY, NEW_CAR_ANALYTICS_KEY } = localSettings('');

const digest = (text: string) => createHash('sha256').update(text).digest('hex');

const authUser = (account: Account): AuthUser => ({
  accessToken: tokenOf(account),
  providerNm: account.profile.providerNm,
  providerId: account.providerId ?? '',
  alreadySignedUp: true,
});

const notificationsOf = ({ profile, notifications }: Account): UserNotificationSetting => ({
  ...notifications,
  marketing_notification_yn: profile.marketingNotificationYN,
});

export const accountRoutes = [
  post('/api/auth/auth/sign-in', ({ world, body }): ApiDataEnvelope<AuthUser> => {
    const wanted = body as SignInBody;
    const { mail, providerNm } = wanted;
    const isTheirs = ({ password, providerId, profile }: Account) =>
      wanted.providerNm === 'kavrin'
        ? profile.mail === mail && digest(password) === wanted.password.toLowerCase()
        : providerId === wanted.providerId;
    const { people } = world.account;
    const account = people.find((one) => one.profile.providerNm === providerNm && isTheirs(one));
    if (account) return { data: authUser(account) };
    const taken = people.find(({ profile }) => mail && profile.mail === mail && profile.providerNm !== providerNm);
    if (taken) throw refusal(409, '이미 가입된 계정입니다.', { providerNm: taken.profile.providerNm });
    if (wanted.providerNm === 'kavrin') throw refusal(401, '아이디 혹은 비밀번호가 일치하지 않습니다.');
    return { data: { providerNm, providerId: wanted.providerId, alreadySignedUp: false } };
  }),
  /** The refresh tokens that the app's earlier generation left on phones: "refresh-1001". */
  post('/api/auth/auth/token', ({ world, body }) => {
    const { refreshToken } = body as { refreshToken: string };
    const account = world.account.people.find(({ id }) => refreshToken === `refresh-${id}`);
    if (!account) throw refusal(401, 'unknown refresh token');
    return { data: { accessToken: tokenOf(account) } };
  }),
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
      else if (name === 'drivingPeriod') profile.drivingPeriod = Number(value);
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
    if (Number(params.id) !== account.setting.id) throw refusal(403, 'another account');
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
      const { marketing_notification_yn, ...others } = body as Partial<UserNotificationSetting>;
      Object.assign(account.notifications, others);
      account.profile.marketingNotificationYN = marketing_notification_yn ?? account.profile.marketingNotificationYN;
      return { success: true, payload: notificationsOf(account) };
    }),
  ]),
  post('/api/platform/v1/marketing/flarelane/track', ({ me }) => void me()),
  del('/api/platform/v1/marketing/flarelane/users', ({ me }) => void me()),
  ...keyed('x-api-key', NEW_CAR_ANALYTICS_KEY, [
    post('/api/newcar/v1/log/data', () => ({ success: true, payload: null })),
  ]),
];
