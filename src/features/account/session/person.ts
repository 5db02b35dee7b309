import {
  DEFAULT_MIXPANEL_AUTO_WRITE_INFO,
  DEFAULT_MIXPANEL_CAR_INFO,
  setUserPropertiesForAnalytics,
} from '@/api/analytics/userProperties';
import { kavrinApi } from '@/api/kavrinApi';
import { flarelane } from '@/api/marketingPush';
import { accountQuery } from '@/api/queries/account';
import { queryClient } from '@/api/queryClient';
import type { UserProfile } from '@/api/rest/account.types';
import { now } from '@/core/clock';

/** As people count it in Korea: the year of birth is the first one. */
const ageOf = (birthday?: string | null) =>
  birthday ? String(now().getFullYear() - Number(birthday.slice(0, 4)) + 1) : '';

/** Whose events and pushes the following ones are. */
function introduce(profile: UserProfile) {
  const id = String(profile.accountId);
  setUserPropertiesForAnalytics({
    ...DEFAULT_MIXPANEL_CAR_INFO,
    ...DEFAULT_MIXPANEL_AUTO_WRITE_INFO,
    $distinct_id: id,
    $account_id: id,
    $email: profile.mail,
    $name: profile.accountNm,
    $gender: profile.gender ?? '',
    $signup_date: profile.createdAt,
    $last_activity_date: profile.lastAccessDate,
    $age: ageOf(profile.birthday),
  });
  if (profile.marketingNotificationYN) flarelane?.setUserId(id);
}

/** The profile of whoever has just been signed in; nothing when it cannot be had, which ends no session. */
export async function meetPerson(): Promise<UserProfile | undefined> {
  const reply = await queryClient.fetchQuery(accountQuery.getUserProfile()).catch(() => undefined);
  if (reply?.data) introduce(reply.data);
  return reply?.data;
}

/** Where the account's pushes go; an empty token ends them. Nobody waits for it, and nobody has to know. */
export const updateFcmToken = ({ accountId = 0, firebaseToken }: { accountId?: number; firebaseToken: string }) =>
  void kavrinApi.account.updateUserFcmToken({ accountId, firebaseToken }).catch(() => {});
