import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getCachedProfile } from '@/api/queries/profile';
import { dialogHost } from '@/core/dialog';
import { trackers } from '@/platform/trackers';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { useUserSignStatus } from '../useUserSignStatus';

/** Only the production environment has the marketing push. */
jest.mock('@/core/settings', () => {
  const { settings } = jest.requireActual('@/core/settings');
  return { settings: { ...settings, ENVIRONMENT: 'PRODUCTION' } };
});

const openDialog = jest.spyOn(dialogHost, 'open').mockImplementation(() => {});
const setPushUserId = jest.spyOn(trackers.marketingPush, 'setUserId').mockImplementation(() => {});

async function open() {
  await world.signIn();
  const { result } = renderHook(useUserSignStatus, withQueryClient);
  await waitFor(() => expect(result.current.notificationSetting).toBeDefined());
  return result;
}
const pushCalls = async () =>
  (await world.calls()).filter(({ path }) => path.includes('flarelane')).map(({ method }) => method);

beforeEach(() => jest.clearAllMocks());

test('the push service knows the user only with the consent to marketing; the other switches change nothing there', async () => {
  const session = await open();
  // A saved switch stays, also when the setting cannot be loaded again.
  await world.next({ path: '/api/newcar/v1/autoretail/account/:id', method: 'GET', status: 400 });
  await act(() => session.current.updateNotificationSetting({ management_notification_yn: false }));
  await waitFor(() => expect(session.current.notificationSetting?.management_notification_yn).toBe(false));
  expect([setPushUserId.mock.calls, await pushCalls()]).toEqual([[], []]);

  await act(() => session.current.updateNotificationSetting({ marketing_notification_yn: false }));
  await act(() => session.current.updateMarketingNotification(true));
  expect(setPushUserId.mock.calls).toEqual([[null], ['1001']]);
  expect(await pushCalls()).toEqual(['DELETE', 'POST']);

  await act(() => session.current.updateNotificationSetting({ marketing_notification_yn: true }));
  const consentCalls = (await world.calls()).filter(({ path }) => path.endsWith('/security/alim'));
  // The switch also ends mails and text messages, and allows them again.
  expect(consentCalls.map(({ body }) => body)).toEqual([
    { app_yn: 'N', sms_yn: 'N', email_yn: 'N', tm_yn: 'N' },
    { app_yn: 'Y', sms_yn: 'Y', email_yn: 'Y', tm_yn: 'Y' },
  ]);
});

test('a saved profile has loaded again before `onSuccess` runs; a field that the user has emptied is removed', async () => {
  const session = await open();
  expect(session.current.profile?.profileImageUrl).toMatch(/^http:.*\/people\//);
  let phoneOnSuccess: unknown;
  const form = { drivingYears: '', birthday: '', phone: '010-1111-2222', address: { city: '부산', detailAddress: '' } };
  await act(() =>
    session.current.updateUserProfile(form, {
      onSuccess: () => {
        phoneOnSuccess = getCachedProfile()?.phone;
      },
    }),
  );
  expect(phoneOnSuccess).toBe('010-1111-2222');
  const saveCall = (await world.calls()).find(
    ({ method, path }) => method === 'POST' && path.endsWith('/auth/profile'),
  );
  expect(saveCall?.body).toEqual({
    phone: '010-1111-2222',
    'address[city]': '부산',
    'address[detailAddress]': '',
    drivingPeriod: '',
  });
  expect(session.current.profile?.drivingPeriod).toBeNull();
  await act(() => session.current.updateUserProfile({ drivingYears: '', address: { detailAddress: '' } }));
  expect((await world.calls()).findLast(({ method }) => method === 'POST')?.body).toEqual({});
});

test('a failed write calls the screen’s `onError`, or else shows the dialog', async () => {
  const session = await open();
  await world.next({ path: '/api/auth/security/alim', status: 500, times: 2 });
  const onError = jest.fn();
  await act(() => session.current.updateTermsAgree(true, { onError }));
  expect([onError.mock.calls.length, openDialog.mock.calls.length]).toEqual([1, 0]);
  await act(() => session.current.updateTermsAgree(true));
  expect(openDialog).toHaveBeenCalledTimes(1);
});
