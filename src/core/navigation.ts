import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { NativeStackNavigationOptions, NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

/** Every route with its parameters: each feature adds its own to the library's global list. */
export type Routes = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] };
export type RouteName = keyof Routes;
export type ScreenProps<Name extends RouteName> = NativeStackScreenProps<Routes, Name>;

/** Groups of screens that have the stack's header, unless their options hide it. */
export type ScreenGroup =
  | 'carManage'
  | 'carRegist'
  | 'gnb'
  | 'home'
  | 'newCar'
  | 'login'
  | 'vehicleInspect'
  | 'etc'
  | 'searchNearbyService'
  | 'customerCenter'
  | 'contents'
  | 'carExhibition'
  | 'insurance';
/** Groups of screens that have headers of their own instead. */
export type OwnHeaderGroup =
  | 'curation'
  | 'payment'
  | 'special'
  | 'car'
  | 'bookmark'
  | 'instantDelivery'
  | 'drivingAgent'
  | 'newCarPurchase'
  | 'commonWeb';

/** A route's row in its feature's table. */
export type ScreenRow<Name extends RouteName> = {
  /** A screen without a group has the stack's header. */
  group?: ScreenGroup | OwnHeaderGroup;
  options?: NativeStackNavigationOptions;
  /** Parameters without which the screen cannot open. Links and web pages may leave parameters out. */
  needs?: readonly (keyof NonNullable<Routes[Name]> & string)[];
  /** Parameters that must be numbers for the screen to open. A link may contain any text instead. */
  needsNumbers?: readonly (keyof NonNullable<Routes[Name]> & string)[];
  // biome-ignore lint/suspicious/noExplicitAny: a screen without parameters may leave its properties out
  load: () => Promise<{ default: ComponentType<ScreenProps<Name>> | ComponentType<any> }>;
};
export type Screens<Name extends RouteName> = { [Route in Name]: ScreenRow<Route> };

/** The navigator, for code outside screens. */
export const navigator = createNavigationContainerRef<Routes>();

type Params<Name extends RouteName> = undefined extends Routes[Name] ? [params?: Routes[Name]] : [params: Routes[Name]];

/** Parameters as one text, to compare them. In links numbers are texts, and the order may differ. */
const paramsText = (params: object = {}) =>
  JSON.stringify(
    Object.entries(params)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, typeof value === 'number' ? String(value) : value])
      .sort(([firstName], [secondName]) => (String(firstName) < String(secondName) ? -1 : 1)),
  );

/** The open screens, from the tabs up to the one on top. Empty until the app has started. */
export const openRoutes = () => (navigator.isReady() && navigator.getRootState()?.routes) || [];

/** Whether the screen with this name and these parameters is on top. For a screen with tabs, pass its own name. */
export const isTopScreen = (name: string, params?: object) => {
  const top = openRoutes().at(-1);
  return top?.name === name && paramsText(top.params) === paramsText(params);
};

/**
 * A navigator within a screen, as tabs are, opens the `screen` that the parameters name only once for each object. With a
 * copy, a constant such as that of a shortcut works every time.
 */
const copyOf = <Params>(params: Params): Params => params && { ...params };

/** Milliseconds in which a second push of the same screen counts as a double tap and is ignored. */
const DOUBLE_TAP_TIME = 1000;
let lastPush = 0;

/** Opens a screen above the present one. A double tap opens the screen only once. */
export function push<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (!navigator.isReady() || (Date.now() - lastPush < DOUBLE_TAP_TIME && isTopScreen(name, params))) return;
  lastPush = Date.now();
  navigator.dispatch(StackActions.push(name, copyOf(params)));
}

/**
 * Goes back to a screen that is already open, else opens it. With `merge`, the open screen keeps its other parameters.
 */
export function returnTo<Name extends RouteName>(name: Name, params?: Routes[Name], { merge = false } = {}) {
  // biome-ignore lint/plugin: only this function may call `navigate`
  if (navigator.isReady()) navigator.dispatch(CommonActions.navigate(name, copyOf(params), { merge, pop: true }));
}

export const goBack = () => {
  if (navigator.isReady() && navigator.canGoBack()) navigator.goBack();
};

/** Closes several screens at once, but never the tabs. */
export const closeScreens = (count: number) => {
  if (navigator.isReady()) navigator.dispatch(StackActions.pop(count));
};

/** Keys of the routes with unsaved input, from `useUnsavedInput`. */
export const screensWithInput = new Set<string>();

/** Closes all screens above the tabs, or above a screen with unsaved input that lies below this one. */
export function closeAllScreens() {
  const routes = openRoutes();
  const inputIndex = routes.slice(0, -1).findLastIndex(({ key }) => screensWithInput.has(key));
  closeScreens(inputIndex > 0 ? routes.length - 1 - inputIndex : Number.POSITIVE_INFINITY);
}

/** Goes to the new-car home, the first tab. */
export const openNewCarTab = () => returnTo('MainBottomTab', { screen: 'NewCarTab' });

/** Where the user goes after a sign-in: a tab, and a screen above it. */
export type SkipProcess = { tab: string; nextScreen?: RouteName; params?: Record<string, unknown> };
