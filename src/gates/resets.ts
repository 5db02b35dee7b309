import { CommonActions } from '@react-navigation/native';
import { navigator, type RouteName, type Routes } from '@/core/navigation';

type Target<Name extends RouteName = RouteName> = { name: Name; params?: Routes[Name] };

const TABS = { gnb: 'GNBTab', 'new-car': 'NewCarTab', contents: 'NewCarTab' } as const;

/**
 * Replaces all routes in one step and shows the last one. A route with a key is an open one, others are mounted anew.
 */
function build(routes: { key?: string; name: string; params?: object }[]) {
  navigator.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}

const above = (name?: RouteName, params?: object) => (name ? [{ name, params: { ...params } }] : []);

/** Leaves only the tabs, with the named screen above them. */
export const resetRoutesToTop = <Name extends RouteName>(name?: Name, params?: Routes[Name]) =>
  build([{ name: 'MainBottomTab' }, ...above(name, params)]);

/** "gnb", "new-car" or "contents"; any other key shows the first tab. */
export function resetRoutesToTab<Name extends RouteName>(key?: string, name?: Name, params?: Routes[Name]) {
  const screen = (key && key in TABS && TABS[key as keyof typeof TABS]) || 'NewCarTab';
  const between = key === 'contents' ? [{ name: 'ContentsTab' }] : [];
  build([{ name: 'MainBottomTab', params: { screen } }, ...between, ...above(name, params)]);
}

export const customizeRoutesWithReset = (routes: Target[]) => build([{ name: 'MainBottomTab' }, ...routes]);

const openTab = () => {
  const tabs = navigator.getRootState()?.routes[0]?.state;
  return tabs?.routes[tabs.index ?? 0]?.name;
};

/** Puts the list above the open screens, which are mounted anew too. */
export function customizeRoutes(routes: Target[]) {
  const [, ...open] = navigator.getRootState()?.routes ?? [];
  const tabs = { name: 'MainBottomTab', params: { screen: openTab() } };
  build([tabs, ...open.map(({ name, params }) => ({ name, params })), ...routes]);
}

type OpenRoute = { name: string };
const isSignIn = ({ name }: OpenRoute) => name.startsWith('Login');
const openRoutes = () => navigator.getRootState()?.routes ?? [];

/** Whether the user is on the way through the sign-in. */
export const isSigningIn = () => openRoutes().some(isSignIn);

/** For a session that replaces another: closes the first one's screens, and keeps those of the sign-in. */
export const keepSignInScreens = () =>
  build([{ name: 'MainBottomTab', params: { screen: openTab() } }, ...openRoutes().filter(isSignIn)]);

/** For the same user's new sign-in: the screens below show as they were left. */
export const closeSignInScreens = () => build(openRoutes().filter((route) => !isSignIn(route)));
