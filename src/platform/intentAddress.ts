import { schemeOf } from './address';

const decodeSafely = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

/**
 * The addresses to open in place of an "intent:" address, with which web pages open an Android app and which only
 * browsers understand. In this order: a link to the app, the web page for users without the app, the app's page in the
 * store. The rest of the intent is ignored, so that a page can open only what the app offers to links.
 */
export function intentAddresses(address: string): string[] {
  const [, appPath, extrasText] = /^intent:(.*?)#Intent;(.*)$/i.exec(address) ?? [];
  if (appPath === undefined || extrasText === undefined) return [];
  const extras = Object.fromEntries(
    extrasText.split(';').map((part) => {
      const separator = part.indexOf('=');
      return [part.slice(0, separator), part.slice(separator + 1)];
    }),
  );
  const fallbackUrl = decodeSafely(extras['S.browser_fallback_url'] ?? '');
  return [
    // Some payment pages write the whole link in front, without naming its scheme again.
    extras.scheme ? `${extras.scheme}:${appPath}` : schemeOf(appPath) && appPath,
    /^https?:/i.test(fallbackUrl) && fallbackUrl,
    extras.package && `market://details?id=${extras.package}`,
  ].filter((candidate) => typeof candidate === 'string' && candidate !== '') as string[];
}
