import { CommonActions } from '@react-navigation/native';
import { navigator, openRoutes, type RouteName, type Routes } from '@/core/navigation';

type Target<Name extends RouteName = RouteName> = { name: Name; params?: Routes[Name] };

const TABS: Record<string, 'GNBTab' | 'NewCarTab' | undefined> = { gnb: 'GNBTab', 'new-car': 'NewCarTab' };

/**
 * Replaces all routes in one step and shows the last one. Routes with a key are open already and stay as they are; the
 * others are mounted again.
 */
function replaceRoutes(routes: { key?: string; name: string; params?: object }[]) {
  navigator.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}

const routesFor = (name?: RouteName, params?: object) => (name ? [{ name, params: { ...params } }] : []);

/** Leaves only the tabs, with the named screen above them. */
export const resetRoutesToTop = <Name extends RouteName>(name?: Name, params?: Routes[Name]) =>
  replaceRoutes([{ name: 'MainBottomTab' }, ...routesFor(name, params)]);

/**
 * Leaves only the tabs, with the named screen above them. `key` is "gnb", "new-car" or "contents", whose screen opens
 * above the first tab; any other key shows the first tab.
 */
export function resetRoutesToTab<Name extends RouteName>(key = '', name?: Name, params?: Routes[Name]) {
  const screen = TABS[key] ?? 'NewCarTab';
  const contentsRoute = key === 'contents' ? [{ name: 'ContentsTab' }] : [];
  replaceRoutes([{ name: 'MainBottomTab', params: { screen } }, ...contentsRoute, ...routesFor(name, params)]);
}

export const customizeRoutesWithReset = (routes: Target[]) => replaceRoutes([{ name: 'MainBottomTab' }, ...routes]);

const currentTab = () => {
  const tabs = openRoutes()[0]?.state;
  return tabs?.routes[tabs.index ?? 0]?.name;
};

/** Opens the routes above the screens that are open now. The open ones are mounted again too. */
export function customizeRoutes(routes: Target[]) {
  const [, ...screensAboveTabs] = openRoutes();
  const tabs = { name: 'MainBottomTab', params: { screen: currentTab() } };
  replaceRoutes([tabs, ...screensAboveTabs.map(({ name, params }) => ({ name, params })), ...routes]);
}

type OpenRoute = { name: string };
const isSignInRoute = ({ name }: OpenRoute) => name.startsWith('Login');

/** Whether a screen of the sign-in is open. */
export const isSigningIn = () => openRoutes().some(isSignInRoute);

/** For the sign-in of another user: closes the screens of the former session and keeps those of the sign-in. */
export const keepSignInScreens = () =>
  replaceRoutes([{ name: 'MainBottomTab', params: { screen: currentTab() } }, ...openRoutes().filter(isSignInRoute)]);

const screensBelowSignIn = () => openRoutes().filter((route) => !isSignInRoute(route));

/** Whether the user has come to the sign-in from another screen than a tab. */
export const hasScreenBelowSignIn = () => screensBelowSignIn().length > 1;

/** After a sign-in: the screens below it show again as they were, or the given ones open above them. */
export const closeSignInScreens = (nextScreens: Target[] = []) =>
  replaceRoutes([...screensBelowSignIn(), ...nextScreens]);

/** For a sign-in that waits for the confirmation of the mail address: the earlier steps close. */
export const openMailConfirmation = (params: Routes['LoginSendEmail']) =>
  replaceRoutes([...screensBelowSignIn(), { name: 'LoginSendEmail', params }]);
