import {
  DEFAULT_MIXPANEL_AUTO_WRITE_INFO,
  DEFAULT_MIXPANEL_CAR_INFO,
  MIXPANEL_AUTO_WRITE_METHOD,
  setUserAutoWritePropertiesForAnalytics,
  setUserPropertiesForAnalytics,
} from '@/api/analytics/userProperties';
import { kavrinApi } from '@/api/kavrinApi';
import { flarelane } from '@/api/marketingPush';
import { accountQuery } from '@/api/queries/account';
import { queryClient } from '@/api/queryClient';
import type { UserProfile, UserSetting } from '@/api/rest/account.types';
import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { now } from '@/core/clock';

/** As people count it in Korea: the year of birth is the first one. */
const ageOf = (birthday?: string | null) =>
  birthday ? String(now().getFullYear() - Number(birthday.slice(0, 4)) + 1) : '';

/** What the trackers know of the person's automatic entries; nothing yet of somebody new. */
let reported: string | undefined;

/** Whose events and pushes the following ones are. */
function introduce(profile: UserProfile) {
  reported = undefined;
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

/** Many screens see the same change: the trackers hear of it once. */
export function reportAutoWrite(setting?: UserSetting) {
  const { expenditureAutoType, isSmsExpenditureAuto: isSmsOn, isPushExpenditureAuto: isPushOn } = setting ?? {};
  const autoWriteMethod = expenditureAutoType ? MIXPANEL_AUTO_WRITE_METHOD[expenditureAutoType] : undefined;
  const told = [autoWriteMethod, isSmsOn, isPushOn].join();
  if (told === reported) return;
  reported = told;
  void setUserAutoWritePropertiesForAnalytics({ isSmsOn, isPushOn, autoWriteMethod });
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

/**
 * Has the account's pushes sent to this phone. Nobody waits for the push token: the system may still be asking whether
 * they are welcome, and whoever has signed out by then gets none.
 */
export function welcomePushes(accessToken: string, pushToken: Promise<string | null>, accountId?: number) {
  void pushToken.then((firebaseToken) => {
    if (firebaseToken && state.get(USER_ACCESS_TOKEN) === accessToken) updateFcmToken({ accountId, firebaseToken });
  });
}
