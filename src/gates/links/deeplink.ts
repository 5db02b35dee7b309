import { useAtomValue } from 'jotai';
import {
  DEFERRED_DEEP_LINK_PATH_NO_BOOT,
  DEFERRED_DEEP_LINK_PATH_SIGN_REQUIRED,
  IS_APP_BOOTED,
  state,
  USER_ACCESS_TOKEN,
} from '@/core/atoms';
import { returnTo } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { closeOverlays } from '@/core/overlayHost';
import { settings } from '@/core/settings';
import { withScheme } from '@/platform/address';
import { links } from '@/platform/links';
import { openScreen } from '../openScreen';
import { isSigningIn } from '../resets';
import { SignRequiredModal } from '../SignRequiredModal';
import { openShortcut } from '../shortcuts/openShortcut';
import type { ScreenShortcut } from '../shortcuts/shortcutScreenList';
import { needsAccount, targetOf } from './deepLinkTable';
import { filterLagacyDeeplinkPath } from './legacyLinks';

const DEFERRED = {
  'no-boot': DEFERRED_DEEP_LINK_PATH_NO_BOOT,
  'sign-required': DEFERRED_DEEP_LINK_PATH_SIGN_REQUIRED,
};

export const resetDeeplinkPath = (kind: keyof typeof DEFERRED) => state.set(DEFERRED[kind], '');
/** The tabs are shown: links open from now on. */
export const updateBootState = () => state.set(IS_APP_BOOTED, true);
/** The app starts: links wait for the tabs. */
export const initializeBootState = () => state.set(IS_APP_BOOTED, false);

/** Links that mean the main car without its id, with the shortcuts that find it. They ask for the sign-in. */
const MAIN_CAR_LINKS = new Map<string, ScreenShortcut>([['car-manage/drivingRecord', 'MyCarMileage']]);
/** Old links to pages of the home that no longer exist. */
const HOME_LINKS = ['new-car', 'home'];

/** The link's path, without campaign words and a slash at its end. */
const pathOf = (link: string) => link.slice(`${settings.APP_SCHEME}://`.length).replace(/\/*(\?.*)?$/, '');

/** What messengers add to a link's path: "#top" or "&fbclid=…". */
const ADDITION = /^([^?#&]*)[#&][^?]*/;

/** The function that opens a link without a row in the table; undefined if there is none. */
function specialTarget(link: string) {
  const shortcut = MAIN_CAR_LINKS.get(pathOf(link));
  if (shortcut) return () => openShortcut(shortcut, 'screen');
  return HOME_LINKS.includes(pathOf(link)) ? () => returnTo('MainBottomTab', { screen: 'NewCarTab' }) : undefined;
}

/** The link to open now, in today's form; undefined while it has to wait for the start or for a sign-in. */
export async function deeplinkHandler({ url }: { url?: string }): Promise<string | undefined> {
  if (!url) return undefined;
  if (!state.get(IS_APP_BOOTED)) {
    state.set(DEFERRED_DEEP_LINK_PATH_NO_BOOT, url);
    return undefined;
  }
  const todaysLink = await filterLagacyDeeplinkPath(url.trim()).catch(() => undefined);
  const link = todaysLink?.replace(ADDITION, '$1');
  if (!link || state.get(USER_ACCESS_TOKEN)) return link;
  if (!needsAccount(link) && !MAIN_CAR_LINKS.has(pathOf(link))) return link;
  // Links without a target, as those into the former shop, open nothing: they ask for no sign-in.
  if (!targetOf(link) && !specialTarget(link)) return link;
  SignRequiredModal.open('로그인하고 내 차 관리 시작하세요');
  state.set(DEFERRED_DEEP_LINK_PATH_SIGN_REQUIRED, url);
  return undefined;
}

function screenTarget(link: string) {
  const target = targetOf(link);
  return target && (() => openScreen(target.name, target.params));
}

/**
 * Opens the screen of a link, or asks the user to sign in first. Links from all sources come here. One that names no
 * screen only brings the app to the front.
 */
export async function openDeepLink(url?: string) {
  if (!url) return;
  await openWhenReady(async (isWanted) => {
    const link = await deeplinkHandler({ url });
    if (!link || !isWanted()) return;
    const openTarget = specialTarget(link) ?? screenTarget(link);
    if (!openTarget) return;
    // Also closes the sheet that asks for a sign-in, and the link that waits for the sign-in is dropped with it. If the
    // user is already signing in, that link stays and opens afterwards.
    closeOverlays();
    if (!isSigningIn()) resetDeeplinkPath('sign-required');
    await openTarget();
  });
}

/**
 * Opens the link of a notification or of a message in the inbox: a web address in the browser, all others in the app. It
 * may have been written without a scheme, or as web pages write it, with "&amp;".
 */
export const openMessageLink = (link?: string | null) => {
  const address = link?.trim().replaceAll('&amp;', '&');
  if (address) links.open(withScheme(address)).catch(() => {});
};

/** Called after a sign-in, when its own screens are closed: opens the link that the user had to sign in for. */
export function openDeferredLink() {
  const deferredLink = state.get(DEFERRED_DEEP_LINK_PATH_SIGN_REQUIRED);
  resetDeeplinkPath('sign-required');
  return openDeepLink(deferredLink);
}

export const useDeeplink = () => ({
  isAppBooted: useAtomValue(IS_APP_BOOTED),
  deferredDeeplinkPathNoBoot: useAtomValue(DEFERRED_DEEP_LINK_PATH_NO_BOOT),
  deferredDeeplinkPathSignRequired: useAtomValue(DEFERRED_DEEP_LINK_PATH_SIGN_REQUIRED),
  resetDeeplinkPath,
  deeplinkHandler,
  updateBootState,
  initializeBootState,
});
