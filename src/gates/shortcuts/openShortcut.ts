import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { loadMyCars, mainCarOf } from '@/api/queries/myCars';
import { cachedProfile, loadProfile } from '@/api/queries/profile';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { push, returnTo } from '@/core/navigation';
import { wish } from '@/core/wish';
import { links } from '@/platform/links';
import { OutLink, type OutLinkEntry, type PageShortcut } from './outLinks';
import { type Asking, isSignedIn, passGates } from './passGates';
import { rowOf, type ScreenShortcut, type ShortcutScreenEntry, ShortcutScreenList } from './shortcutScreenList';

const TABS = ['NewCarTab', 'CarManageTab', 'DrivingAgentTab', 'GNBTab'] as const;

/** The kinds of shortcuts, with their ids. */
export type Shortcuts = { screen: ScreenShortcut; webview: PageShortcut; tab: (typeof TABS)[number] };
export type NavigationType = keyof Shortcuts;

async function paramsFor(row: ShortcutScreenEntry, params?: object) {
  if (params || !row.isOfMainCar) return params ?? row.params;
  return { vehicleId: mainCarOf(await loadMyCars())?.vehicleId };
}

type Way = { params?: object; asking?: Asking; isWanted: () => boolean };

/** A sign-in that the gate asks for leads to the screen with its parameters. */
function leadingBack(row: ShortcutScreenEntry, params = row.params): ShortcutScreenEntry {
  const { screenName, skipProcess } = row;
  if (skipProcess?.nextScreen !== screenName) return row;
  return { ...row, skipProcess: { ...skipProcess, params: { ...params } } };
}

async function openScreen(row: ShortcutScreenEntry, { params, asking, isWanted }: Way) {
  if (row.postToSignPage && !isSignedIn()) {
    push('LoginSelectType', { skipProcess: row.skipProcess });
    return undefined;
  }
  if (!(await passGates(leadingBack(row, params), isWanted, asking))) return false;
  const target = (await paramsFor(row, params)) as never;
  if (!isWanted()) return false;
  if (row.screenName === 'MainBottomTab') returnTo(row.screenName, target);
  else push(row.screenName, target);
  return true;
}

async function openPage(id: string, row: OutLinkEntry, { asking, isWanted }: Way) {
  if (row.openBrowser) {
    await links.open(row.url);
    return false;
  }
  if (!(await passGates(row, isWanted, asking))) return false;
  if (row.requiredUserInfo) {
    const { birthday, phone } = await loadProfile();
    if (!isWanted()) return false;
    if (!birthday || !phone) {
      push('UserPhoneAuth', { linkItem: id });
      return false;
    }
  }
  push('OutLinkService', { linkItem: id });
  return true;
}

function openTab(id: string) {
  // Any web page may name a tab: the way to it has no gate, and must not become one around other screens' gates.
  const tab = TABS.find((name) => name === id);
  if (!tab) return;
  returnTo('MainBottomTab', { screen: tab });
  if (id !== 'NewCarTab') return;
  const login = isSignedIn() ? 'Y' : 'N';
  sendAnalyticsEvent('NEW_CAR_QUOTE_REQUEST_KVARIN_HOME_CLICK', cachedProfile()?.accountId, {
    mixpanel: { eventParams: { login } },
  });
}

/**
 * Opens the target of an id, behind the gates of its row. True: it is open; false: a gate has stopped it, or the
 * system's browser has opened it; undefined: the id is unknown, or led to a tab or the sign-in page.
 */
export const openShortcut = (id: string, type: NavigationType, params?: object, asking?: Asking) =>
  wish(async (isWanted): Promise<boolean | undefined> => {
    const way = { params, asking, isWanted };
    try {
      if (type === 'tab') openTab(id);
      const screen = type === 'screen' ? rowOf(ShortcutScreenList, id) : undefined;
      if (screen) return await openScreen(screen, way);
      const page = type === 'webview' ? rowOf(OutLink, id) : undefined;
      if (page) return await openPage(id, page, way);
    } catch {
      if (isWanted()) dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      return false;
    }
    return undefined;
  });
