import { CommonActions } from '@react-navigation/native';
import { navigator, type RouteName, type Routes } from '@/core/navigation';

type Target<Name extends RouteName = RouteName> = { name: Name; params?: Routes[Name] };

const TABS = { gnb: 'GNBTab', 'new-car': 'NewCarTab', contents: 'NewCarTab' } as const;

/** A new route list in one step: every screen in it is mounted afresh, the last one shows. */
function build(routes: { name: string; params?: object }[]) {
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

/** The list goes above what is open now, whose screens are mounted afresh too. */
export function customizeRoutes(routes: Target[]) {
  const open = (navigator.getRootState()?.routes ?? []).map(({ name, params }) => ({ name, params }));
  build([...open, ...routes]);
}
