import { CommonActions } from '@react-navigation/native';
import { navigator, type RouteName, type Routes } from '@/core/navigation';

type Target<Name extends RouteName = RouteName> = { name: Name; params?: Routes[Name] };

const TABS = { gnb: 'GNBTab', 'new-car': 'NewCarTab', contents: 'NewCarTab' } as const;

/** A new route list in one step, the last one shows. A route with a key is the open one, others are mounted afresh. */
function build(routes: { key?: string; name: string; params?: object }[]) {
  navigator.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}

const above = (name?: RouteName, params?: object) => (name ? [{ name, params: { ...params } }] : []);

/** The bare tabs, and above them the named screen. */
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

/** The list goes above what is open now, whose screens are mounted afresh too. */
export function customizeRoutes(routes: Target[]) {
  const [, ...open] = navigator.getRootState()?.routes ?? [];
  const tabs = { name: 'MainBottomTab', params: { screen: openTab() } };
  build([tabs, ...open.map(({ name, params }) => ({ name, params })), ...routes]);
}

type OpenRoute = { name: string };
const isSignIn = ({ name }: OpenRoute) => name.startsWith('Login');
const openRoutes = () => navigator.getRootState()?.routes ?? [];

/** For when one session replaces another: the first one's screens go, those of the sign-in stay. */
export const keepSignInScreens = () =>
  build([{ name: 'MainBottomTab', params: { screen: openTab() } }, ...openRoutes().filter(isSignIn)]);

/** For when the same user has signed in again: what was open below shows as it was left. */
export const closeSignInScreens = () => build(openRoutes().filter((route) => !isSignIn(route)));
