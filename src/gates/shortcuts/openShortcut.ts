import { sendAnalyticsEvent } from '@/api/analytics/sendAnalyticsEvent';
import { loadMyCars, mainCarOf } from '@/api/queries/myCars';
import { getCachedProfile, loadProfile } from '@/api/queries/profile';
import { DEFAULT_NETWORK_ERROR_PARAM, dialogHost } from '@/core/dialog';
import { push, returnTo } from '@/core/navigation';
import { openWhenReady } from '@/core/openWhenReady';
import { links } from '@/platform/links';
import { openScreen } from '../openScreen';
import { keepStep } from '../stepAfterSignIn';
import { OutLink, type OutLinkEntry, type PageShortcut } from './outLinks';
import { isSignedIn, type PermissionPrompts, passGates } from './passGates';
import { rowOf, type ScreenShortcut, type ShortcutScreenEntry, ShortcutScreenList } from './shortcutScreenList';

const TABS = ['NewCarTab', 'CarManageTab', 'DrivingAgentTab', 'GNBTab'] as const;

/** The kinds of shortcuts, with their ids. */
export type Shortcuts = { screen: ScreenShortcut; webview: PageShortcut; tab: (typeof TABS)[number] };
export type NavigationType = keyof Shortcuts;

async function paramsFor(row: ShortcutScreenEntry, params?: object) {
  if (params || !row.isOfMainCar) return params ?? row.params;
  return { vehicleId: mainCarOf(await loadMyCars())?.vehicleId };
}

type Options = {
  params?: object;
  prompts?: PermissionPrompts;
  isWanted: () => boolean;
  /** Opens the shortcut again, for a user who had to sign in first. */
  openAgain: () => unknown;
};

/** Adds the parameters to the screen that opens after a sign-in, if that is the row's own screen. */
function withParamsAfterSignIn(row: ShortcutScreenEntry, params = row.params): ShortcutScreenEntry {
  const { screenName, skipProcess } = row;
  if (skipProcess?.nextScreen !== screenName) return row;
  return { ...row, skipProcess: { ...skipProcess, params: { ...params } } };
}

async function openScreenShortcut(row: ShortcutScreenEntry, { params, prompts, isWanted, openAgain }: Options) {
  if (row.postToSignPage && !isSignedIn()) {
    keepStep(openAgain);
    push('LoginSelectType', { skipProcess: row.skipProcess });
    return undefined;
  }
  if (!(await passGates(withParamsAfterSignIn(row, params), isWanted, prompts, openAgain))) return false;
  const target = await paramsFor(row, params);
  if (!isWanted()) return false;
  openScreen(row.screenName, target);
  return true;
}

async function openPage(id: string, row: OutLinkEntry, { prompts, isWanted, openAgain }: Options) {
  if (row.openBrowser) {
    await links.open(row.url);
    return false;
  }
  if (!(await passGates(row, isWanted, prompts, openAgain))) return false;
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
  // Any web page may send an id here. Tabs have no gates, so other ids must not pass: their screens may have some.
  const tab = TABS.find((name) => name === id);
  if (!tab) return;
  returnTo('MainBottomTab', { screen: tab });
  if (id !== 'NewCarTab') return;
  const login = isSignedIn() ? 'Y' : 'N';
  sendAnalyticsEvent('NEW_CAR_QUOTE_REQUEST_KVARIN_HOME_CLICK', getCachedProfile()?.accountId, {
    mixpanel: { eventParams: { login } },
  });
}

/**
 * Opens the target of an id if the user passes the gates of its row. Resolves to true if the target has opened in the
 * app; to false if a gate or a failure has stopped it, or the system's browser shows it; to undefined if the id is
 * unknown, or has opened a tab or the sign-in page.
 */
export const openShortcut = (
  id: string,
  type: NavigationType,
  params?: object,
  prompts?: PermissionPrompts,
): Promise<boolean | undefined> =>
  openWhenReady(async (isWanted): Promise<boolean | undefined> => {
    const openAgain = () => openShortcut(id, type, params, prompts);
    const options = { params, prompts, isWanted, openAgain };
    try {
      if (type === 'tab') openTab(id);
      const screen = type === 'screen' ? rowOf(ShortcutScreenList, id) : undefined;
      if (screen) return await openScreenShortcut(screen, options);
      const page = type === 'webview' ? rowOf(OutLink, id) : undefined;
      if (page) return await openPage(id, page, options);
    } catch {
      if (isWanted()) dialogHost.open(DEFAULT_NETWORK_ERROR_PARAM);
      return false;
    }
    return undefined;
  });
