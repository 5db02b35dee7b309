import type { UserProfile } from '@/api/rest/account.types';

type Profile = Pick<UserProfile, 'accountNm'>;

/**
 * Puts the user's name before a text that begins with "의" or a line break: "의\n등록된 보험입니다" becomes
 * "김민준님의\n등록된 보험입니다". Until the name is known, the beginning is left out: "등록된 보험입니다".
 */
export const withUserName = (profile: Profile | undefined, text: string) =>
  profile ? `${profile.accountNm ?? ''}님${text}` : text.replace(/^의?\s/, '');

/** The same for a text that begins with "의". An account may have no name. */
export const withOwnerName = (profile: Profile | undefined, text: string) =>
  withUserName(profile?.accountNm ? profile : undefined, text);
