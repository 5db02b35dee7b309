import { flarelane } from '@/api/marketingPush';
import { cachedProfile } from '@/api/queries/profile';
import { queryClient } from '@/api/queryClient';
import { queryKeyRegistry as keys } from '@/api/queryKeys';
import { account } from '@/api/rest/account';
import type { UserNotificationSetting, UserSetting } from '@/api/rest/account.types';
import { type ProfileUpdateForm, profileParts } from './profileParts';

/** Resolves when the screens have the new data, or when it cannot be had: the write stands all the same. */
const refresh = (key: string) => queryClient.invalidateQueries({ queryKey: [key] });

/** The push service learns of a person who agrees, and forgets one who does not or has signed out meanwhile. */
function followConsent(agree: boolean) {
  const id = cachedProfile()?.accountId;
  flarelane?.setUserId(agree && id ? String(id) : null);
  void (agree ? flarelane?.updateUserData() : flarelane?.deleteUserData());
}

/** Each resolves to the reply when what follows from the write is done, and rejects when the write itself fails. */
export const accountWrites = {
  async updateUserProfile(form: ProfileUpdateForm) {
    const hasAgreed = cachedProfile()?.marketingNotificationYN;
    const reply = await account.updateUserProfile(await profileParts(form));
    await refresh(keys.USER_PROFILE);
    if (hasAgreed) void flarelane?.updateUserData();
    return reply;
  },
  async updateMarketingNotification(agree: boolean) {
    const reply = await account.updateMarketingNotificationSetting(agree);
    await refresh(keys.USER_PROFILE);
    followConsent(agree);
    return reply.data;
  },
  async updateTermsAgree(agree: boolean) {
    const reply = await account.updateTermsAgreeState(agree);
    await refresh(keys.USER_PROFILE);
    return reply.data;
  },
  async updateNotificationSetting(changes: Partial<UserNotificationSetting>) {
    const account_id = cachedProfile()?.accountId ?? 0;
    const reply = await account.updateNotificationSetting({ account_id, ...changes });
    await Promise.all([refresh(keys.USER_NOTIFICATION_SETTING), refresh(keys.USER_PROFILE)]);
    if (changes.marketing_notification_yn !== undefined) followConsent(changes.marketing_notification_yn);
    return reply;
  },
  async updateUserSetting(setting: UserSetting) {
    const reply = await account.putUserSetting(setting);
    await refresh(keys.USER_SETTING);
    return reply;
  },
};
