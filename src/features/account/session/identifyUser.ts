import {
  DEFAULT_MIXPANEL_AUTO_WRITE_INFO,
  DEFAULT_MIXPANEL_CAR_INFO,
  MIXPANEL_AUTO_WRITE_METHOD,
  setUserAutoWritePropertiesForAnalytics,
  setUserPropertiesForAnalytics,
} from '@/api/analytics/userProperties';
import { flarelane } from '@/api/marketingPush';
import { loadProfile } from '@/api/queries/profile';
import { retryUntilAnswered } from '@/api/recovery';
import type { UserProfile, UserSetting } from '@/api/rest/account.types';
import { now } from '@/core/clock';
import { createSessionCheck } from '@/core/session';

/** The age as it is counted in Korea: the year of birth is the first one. */
const ageOf = (birthday?: string | null) =>
  birthday ? String(now().getFullYear() - Number(birthday.slice(0, 4)) + 1) : '';

/** The setting of automatic entry that was sent to the trackers last; undefined for a new user. */
let reportedSetting: string | undefined;

/** Tells the trackers and the push service which user the following events belong to. */
function identify(profile: UserProfile) {
  reportedSetting = undefined;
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

/** Sends the setting of automatic entry to the trackers. Many screens call this, but each change is sent only once. */
export function reportAutoWrite(setting?: UserSetting) {
  const { expenditureAutoType, isSmsExpenditureAuto: isSmsOn, isPushExpenditureAuto: isPushOn } = setting ?? {};
  const autoWriteMethod = expenditureAutoType ? MIXPANEL_AUTO_WRITE_METHOD[expenditureAutoType] : undefined;
  const settingText = [autoWriteMethod, isSmsOn, isPushOn].join();
  if (settingText === reportedSetting) return;
  reportedSetting = settingText;
  void setUserAutoWritePropertiesForAnalytics({ isSmsOn, isPushOn, autoWriteMethod });
}

/**
 * Loads the new session's profile and tells the trackers who the user is. Resolves to undefined if the profile cannot
 * be loaded: the session goes on, and the trackers get the user after the outage.
 */
export const identifyUser = (): Promise<UserProfile | undefined> =>
  retryUntilAnswered(async () => {
    const profile = await loadProfile();
    identify(profile);
    return profile;
  }, createSessionCheck());
