import {
  DEFAULT_MIXPANEL_AUTO_WRITE_INFO,
  DEFAULT_MIXPANEL_CAR_INFO,
  MIXPANEL_AUTO_WRITE_METHOD,
  setUserAutoWritePropertiesForAnalytics,
  setUserPropertiesForAnalytics,
} from '@/api/analytics/userProperties';
import { flarelane } from '@/api/marketingPush';
import { loadProfile } from '@/api/queries/profile';
import { atLast } from '@/api/recovery';
import type { UserProfile, UserSetting } from '@/api/rest/account.types';
import { now } from '@/core/clock';
import { thisSession } from '@/core/session';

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

/**
 * The profile of whoever has just been signed in; nothing when it cannot be had, which ends no session. After an outage
 * the trackers still learn of them.
 */
export const meetPerson = (): Promise<UserProfile | undefined> =>
  atLast(async () => {
    const profile = await loadProfile();
    introduce(profile);
    return profile;
  }, thisSession());
