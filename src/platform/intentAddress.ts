const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

/**
 * The addresses to open in place of an "intent:" address. With such an address a web page names an Android app, but
 * only browsers understand it. In this order: the app's own link, the page that replaces the app, the app's page in the
 * store. The rest of the intent is ignored, so that a page can open only what the app offers to links.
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
