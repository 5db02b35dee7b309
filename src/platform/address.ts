import { settings } from '@/core/settings';

const SCHEME = /^([a-z][a-z0-9+.-]*):/i;

/** The address's scheme in lower case; empty without one. */
export const schemeOf = (address: string) => SCHEME.exec(address.trim())?.[1]?.toLowerCase() ?? '';

/** Whether an address is the app's own. Such a link never goes to the system, where another app may own the scheme. */
export const isAppLink = (address: string) => schemeOf(address) === settings.APP_SCHEME.toLowerCase();

/** Adds the app's scheme to a link that is written without one: "my-car-list". */
export const withScheme = (link: string) => (schemeOf(link) ? link : `${settings.APP_SCHEME}://${link}`);

export const isWebAddress = (address: string) => ['http', 'https'].includes(schemeOf(address));

/** The address without the part that names a place in the page. */
export const withoutHash = (address: string) => address.split('#')[0];

/** Scheme, host and port; empty for an address without them, such as "about:blank". */
export function originOf(address: string) {
  try {
    const { origin } = new URL(address);
    return origin === 'null' ? '' : origin;
  } catch {
    return '';
  }
}
