import { settings } from '@/core/settings';
import { isOwn, isPage, schemeOf, withScheme } from './address';
import type { Links } from './links.types';
import { outside, phone, record } from './simulatedPhone';

/** The link in the page's address ("?link=my-car-list"), which is removed there at once. */
function takeLaunchLink() {
  const page = new URL(window.location.href);
  const link = page.searchParams.get('link');
  if (link === null) return null;
  page.searchParams.delete('link');
  history.replaceState(history.state, '', page);
  return link === '' ? null : withScheme(link);
}

let launchLink = takeLaunchLink();

const canOpen = (address: string) => isOwn(address) || isPage(address) || phone.installed.includes(schemeOf(address));

async function open(address: string) {
  if (!canOpen(address)) throw new Error(`Nothing opens ${address}`);
  if (isOwn(address)) return outside.link.emit(address);
  record.opened.push(address);
  if (!isPage(address)) return;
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
  on: outside.link.on,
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
