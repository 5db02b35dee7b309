import { settings } from '@/core/settings';
import { isAppLink, isWebAddress, schemeOf, withScheme } from './address';
import type { Links } from './links.types';
import { phone, phoneEvents, record } from './simulatedPhone';

/** The link in the page's address ("?link=my-car-list"), which is removed there at once. */
function takeLaunchLink() {
  const pageUrl = new URL(window.location.href);
  const link = pageUrl.searchParams.get('link');
  if (link === null) return null;
  pageUrl.searchParams.delete('link');
  history.replaceState(history.state, '', pageUrl);
  return link === '' ? null : withScheme(link);
}

let launchLink = takeLaunchLink();

const canOpen = (address: string) =>
  isAppLink(address) || isWebAddress(address) || phone.installed.includes(schemeOf(address));

async function open(address: string) {
  if (!canOpen(address)) throw new Error(`Nothing opens ${address}`);
  if (isAppLink(address)) return phoneEvents.link.emit(address);
  record.opened.push(address);
  if (!isWebAddress(address)) return;
  const tab = window.open(address, '_blank');
  if (!tab) throw new Error(`The browser opens no tab for ${address}`);
  tab.opener = null;
}

export const links: Links = {
  async launchLink() {
    const link = launchLink;
    launchLink = null;
    return link;
  },
  on: phoneEvents.link.on,
  open,
  async openSettings() {
    record.opened.push('app-settings:');
  },
  openStore: () =>
    open(
      phone.system.os === 'ios'
        ? `https://apps.apple.com/app/id${settings.APP_STORE_ID}`
        : `https://play.google.com/store/apps/details?id=${settings.PLAY_STORE_PACKAGE}`,
    ),
};
