import { flarelane } from '@/api/marketingPush';
import { cachedProfile, loadProfile } from '@/api/queries/profile';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry } from '@/api/queryKeys';
import { account } from '@/api/rest/account';
import type { UserNotificationSetting } from '@/api/rest/account.types';
import { needed, type Write } from '@/api/write';
import { createSessionGuard } from '@/core/session';
import { type ProfileUpdateForm, profileParts } from './profileParts';

/** Registers a user who agrees to marketing at the push service, and removes a user who does not. */
function updatePushConsent(agree: boolean) {
  const id = cachedProfile()?.accountId;
  flarelane?.setUserId(agree && id ? String(id) : null);
  void (agree ? flarelane?.updateUserData() : flarelane?.deleteUserData());
}

/** Puts saved switches into the cache: until the setting has loaded again, they would show their old values. */
const cacheSwitches = (changes: Partial<UserNotificationSetting>) =>
  queryClient.setQueryData<UserNotificationSetting | null>(
    [queryKeyRegistry.USER_NOTIFICATION_SETTING],
    (cachedSetting) => cachedSetting && { ...cachedSetting, ...changes },
  );

/** For writes that end when the profile has loaded again. */
const changesProfile = { changes: ['profile'], waits: true } as const;

const updateUserProfile: Write<ProfileUpdateForm, unknown> = {
  ...changesProfile,
  repeats: true,
  send: async (form) => account.updateUserProfile(await createSessionGuard()(profileParts(form, cachedProfile()))),
  follow: () => {
    if (cachedProfile()?.marketingNotificationYN) void flarelane?.updateUserData();
  },
};

const updateMarketingNotification: Write<boolean, unknown> = {
  ...changesProfile,
  repeats: true,
  send: async (agree) => (await account.updateMarketingNotificationSetting(agree)).data,
  follow: (_, agree) => updatePushConsent(agree),
};

const updateTermsAgree: Write<boolean, unknown> = {
  ...changesProfile,
  repeats: true,
  send: async (agree) => (await account.updateTermsAgreeState(agree)).data,
};

/** The consent of the marketing page. The server keeps it in two places, and both must have it. */
const updateMarketingConsent: Write<boolean, unknown> = {
  ...changesProfile,
  repeats: true,
  send: async (agree) => {
    // The second call is not sent if the user has signed out in between.
    await createSessionGuard()(account.updateTermsAgreeState(agree));
    await account.updateMarketingNotificationSetting(agree);
  },
  follow: (_, agree) => {
    cacheSwitches({ marketing_notification_yn: agree });
    updatePushConsent(agree);
  },
};

const updateNotificationSetting: Write<Partial<UserNotificationSetting>, unknown> = {
  record: (changes) => ['notificationSetting', Object.keys(changes)],
  choices: 'last',
  changes: ['notificationSetting'],
  waits: true,
  repeats: true,
  send: async (changes) => {
    const { accountId: account_id } = await needed(loadProfile());
    return account.updateNotificationSetting({ account_id, ...changes });
  },
  follow: (_, changes) => {
    cacheSwitches(changes);
    const { marketing_notification_yn: agree } = changes;
    if (agree !== undefined) updatePushConsent(agree);
  },
};

export const accountWrites = {
  updateUserProfile,
  updateMarketingNotification,
  updateTermsAgree,
  updateMarketingConsent,
  updateNotificationSetting,
};
