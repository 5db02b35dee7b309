const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

/**
 * The addresses to open in place of an "intent:" address, by which web pages name an Android app and which only
 * browsers understand. Best first: the app's own, the page's replacement, the app's place in the store. The rest of the
 * intent is ignored, so a page can start no part of an app that its links do not reach.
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
