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
