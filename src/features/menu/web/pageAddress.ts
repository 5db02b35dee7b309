import { settings } from '@/core/settings';
import { originOf } from '@/platform/address';

const textsIn = (value: unknown): string[] =>
  typeof value === 'object' && value ? Object.values(value).flatMap(textsIn) : [String(value)];
const knownOrigins = new Set(textsIn(settings).map(originOf).filter(Boolean));

/**
 * Whether a page belongs to us or to a partner: then its site is in the settings. A link in a text message may open any
 * other page in the app.
 */
export const isKnownPage = (address: string) => knownOrigins.has(originOf(address));

/**
 * Adds `requestPath=APP` to an address, which tells the page that it is shown inside the app. Pages that keep their
 * query behind the "#" get it there.
 */
export function withRequestPath(address: string) {
  const hashIndex = address.indexOf('#');
  const hasQueryInHash = hashIndex >= 0 && address.includes('?', hashIndex);
  const insertAt = hashIndex < 0 || hasQueryInHash ? address.length : hashIndex;
  const start = address.slice(0, insertAt);
  let separator = start.includes('?') ? '&' : '?';
  if (start.endsWith('?')) separator = '';
  return `${start}${separator}requestPath=APP${address.slice(insertAt)}`;
}
