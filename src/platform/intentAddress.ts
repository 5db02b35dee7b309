const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

/**
 * Web pages for Android phones name another app by an "intent:" address, which only a browser understands. Gives the
 * addresses to try in its place, best first: the app's own, the page's replacement, the app's place in the store.
 * Nothing else of the intent is followed, so a page can start no part of an app that its links do not reach.
 */
export function intentAddresses(address: string): string[] {
  const [, path, extras] = /^intent:(.*?)#Intent;(.*)$/i.exec(address) ?? [];
  if (path === undefined || extras === undefined) return [];
  const extra = Object.fromEntries(
    extras.split(';').map((part) => {
      const end = part.indexOf('=');
      return [part.slice(0, end), part.slice(end + 1)];
    }),
  );
  const replacement = decoded(extra['S.browser_fallback_url'] ?? '');
  return [
    extra.scheme && `${extra.scheme}:${path}`,
    /^https?:/i.test(replacement) && replacement,
    extra.package && `market://details?id=${extra.package}`,
  ].filter((one) => typeof one === 'string' && one !== '') as string[];
}
