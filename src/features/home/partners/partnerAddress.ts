import type { UserProfile } from '@/api/rest/account.types';
import type { OutLinkEntry } from '@/gates/shortcuts/outLinks';

/** A partner's page with what its entry says it may know of the person, and nothing else. */
export function partnerAddress({ url, queryString }: OutLinkEntry, profile: Partial<UserProfile>) {
  if (!queryString) return url;
  const values = { EMAIL: profile.mail, BIRTH: profile.birthday };
  const pairs = queryString.map(
    ({ queryName, contents }) => `${queryName}=${encodeURIComponent(values[contents] ?? '')}`,
  );
  return `${url}?${pairs.join('&')}`;
}
