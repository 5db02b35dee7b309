import { changedData } from '@/api/answers';
import type { ApiDataEnvelope } from '@/api/envelopes';
import { flarelane } from '@/api/marketingPush';
import { getCachedProfile, loadProfile } from '@/api/queries/profile';
import { queryKeyRegistry } from '@/api/queryKeys';
import { account } from '@/api/rest/account';
import type { UserNotificationSetting, UserProfile } from '@/api/rest/account.types';
import { isEmptyForm } from '@/api/rest/wire';
import { prerequisite, type Write } from '@/api/write';
import { pictureUrl } from '@/core/pictureUrl';
import { inSameSession } from '@/core/session';
import { clearPictureCache } from '@/design-system/KVImage';
import { changedFields, type ProfileUpdateForm, profileParts } from './profileParts';

/** Registers a user who agrees to marketing at the push service, and removes a user who does not. */
function updatePushConsent(agree: boolean) {
  const id = getCachedProfile()?.accountId;
  flarelane?.setUserId(agree && id ? String(id) : null);
  void (agree ? flarelane?.updateUserData() : flarelane?.deleteUserData());
}

/**
 * Saved switches, also when the server had none yet (null): until the setting has loaded again, they would turn back.
 */
const changedSwitches = (changes: Partial<UserNotificationSetting>) =>
  changedData<UserNotificationSetting | null>(
    { queryKey: [queryKeyRegistry.USER_NOTIFICATION_SETTING] },
    (cachedSetting) => ({ ...cachedSetting, ...changes }),
  );

const changedProfile = (change: (profile: UserProfile) => Partial<UserProfile>) =>
  changedData<ApiDataEnvelope<UserProfile>>({ queryKey: [queryKeyRegistry.USER_PROFILE] }, (reply) => ({
    ...reply,
    data: { ...reply.data, ...change(reply.data) },
  }));

/** For writes that end when the profile has loaded again. */
const changesProfile = { changes: ['profile'], awaitsReload: true } as const;

const updateUserProfile: Write<ProfileUpdateForm, unknown> = {
  ...changesProfile,
  canResend: true,
  send: async (form) => {
    const changes = await inSameSession(profileParts(form, getCachedProfile()));
    if (isEmptyForm(changes)) return undefined;
    const reply = await account.updateUserProfile(changes);
    // The new picture may have the old one's address.
    if (form.isModified) clearPictureCache(pictureUrl(getCachedProfile()?.profileImageUrl));
    return reply;
  },
  accept: (_, form) => changedProfile((profile) => changedFields(form, profile)),
  onSuccess: () => {
    if (getCachedProfile()?.marketingNotificationYN) void flarelane?.updateUserData();
  },
};

/**
 * The consent of the marketing page. The server keeps it in two places: the consent to the terms, which is about
 * advertising by app, text message, mail and telephone, and a setting for marketing messages.
 */
const updateMarketingConsent: Write<boolean, unknown> = {
  ...changesProfile,
  canResend: true,
  send: async (agree) => {
    // The second call is not sent if the user has signed out in between.
    await inSameSession(account.updateTermsAgreeState(agree));
    await account.updateMarketingNotificationSetting(agree);
  },
  accept: (_, agree) => [
    changedSwitches({ marketing_notification_yn: agree }),
    changedProfile(() => ({ marketingNotificationYN: agree, app_yn: agree ? 'Y' : 'N' })),
  ],
  onSuccess: (_, agree) => updatePushConsent(agree),
};

const updateNotificationSetting: Write<Partial<UserNotificationSetting>, unknown> = {
  recordKey: (changes) => ['notificationSetting', Object.keys(changes)],
  queue: 'last',
  changes: ['notificationSetting'],
  canResend: true,
  send: async (changes) => {
    const { accountId: account_id } = await prerequisite(loadProfile());
    // Switching marketing off here also ends it by mail and text message, as the notice that follows says. Switching it
    // on allows notifications only: the consent to the others is given on the marketing page.
    const isMarketingOff = changes.marketing_notification_yn === false;
    return Promise.all([
      account.updateNotificationSetting({ account_id, ...changes }),
      isMarketingOff && account.updateTermsAgreeState(false),
    ]);
  },
  accept: (_, changes) => {
    const { marketing_notification_yn: agree } = changes;
    if (typeof agree !== 'boolean') return changedSwitches(changes);
    return [
      changedSwitches(changes),
      changedProfile(() => ({ marketingNotificationYN: agree, ...(!agree && { app_yn: 'N' }) })),
    ];
  },
  onSuccess: (_, changes) => {
    const { marketing_notification_yn: agree } = changes;
    if (typeof agree === 'boolean') updatePushConsent(agree);
  },
};

export const accountWrites = {
  updateUserProfile,
  updateMarketingConsent,
  updateNotificationSetting,
};
