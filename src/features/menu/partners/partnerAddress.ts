import type { UserProfile } from '@/api/rest/account.types';
import type { OutLinkEntry } from '@/gates/shortcuts/outLinks';

/** The address of a partner's page, with the user's data that its entry names and no others. */
export function partnerAddress({ url, queryString }: OutLinkEntry, profile: Partial<UserProfile>) {
  if (!queryString) return url;
  const values = { EMAIL: profile.mail, BIRTH: profile.birthday };
  const pairs = queryString.map(
    ({ queryName, contents }) => `${queryName}=${encodeURIComponent(values[contents] ?? '')}`,
  );
  return `${url}?${pairs.join('&')}`;
}
