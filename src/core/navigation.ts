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
/** Groups of screens that draw their headers themselves. */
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
  /** Parameters without which the screen has nothing to show: links and pages may leave out any. */
  needs?: readonly (keyof NonNullable<Routes[Name]> & string)[];
  /** The needed parameters that are numbers: a link may hold any word in their place. */
  needsNumbers?: readonly (keyof NonNullable<Routes[Name]> & string)[];
  // biome-ignore lint/suspicious/noExplicitAny: a screen without parameters may leave its properties out
  load: () => Promise<{ default: ComponentType<ScreenProps<Name>> | ComponentType<any> }>;
};
export type Screens<Name extends RouteName> = { [One in Name]: ScreenRow<One> };

/** The navigator, for code outside screens. */
export const navigator = createNavigationContainerRef<Routes>();

type Params<Name extends RouteName> = undefined extends Routes[Name] ? [params?: Routes[Name]] : [params: Routes[Name]];

/** Parameters as one text, to compare them: links bring numbers as text, and parameters in any order. */
const asText = (params: object = {}) =>
  JSON.stringify(
    Object.entries(params)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, typeof value === 'number' ? String(value) : value])
      .sort(([one], [other]) => (String(one) < String(other) ? -1 : 1)),
  );

/** Whether the screen is on top. A screen with tabs goes by its own name, not by that of its open tab. */
export const isTopScreen = (name: string, params?: object) => {
  const top = navigator.getRootState()?.routes.at(-1);
  return top?.name === name && asText(top.params) === asText(params);
};

/** Within this time, in milliseconds, a second push of the shown screen comes from a double tap. */
const DOUBLE_TAP = 1000;
let lastPush = 0;

/** Opens a screen above the shown one. A double tap opens it once. */
export function push<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (!navigator.isReady() || (Date.now() - lastPush < DOUBLE_TAP && isTopScreen(name, params))) return;
  lastPush = Date.now();
  navigator.dispatch(StackActions.push(name, params));
}

/** Goes back to the screen if it is open below, else opens it. `merge` keeps the open screen's other parameters. */
export function returnTo<Name extends RouteName>(name: Name, params?: Routes[Name], { merge = false } = {}) {
  // biome-ignore lint/plugin: the one place that may
  if (navigator.isReady()) navigator.dispatch(CommonActions.navigate(name, params, { merge, pop: true }));
}

export const goBack = () => {
  if (navigator.isReady() && navigator.canGoBack()) navigator.goBack();
};

/** Closes several screens at once. The first screen of all stays. */
export const closeScreens = (count: number) => {
  if (navigator.isReady()) navigator.dispatch(StackActions.pop(count));
};

/** Closes all screens above the tabs. */
export const closeAllScreens = () => closeScreens(Number.POSITIVE_INFINITY);

/** Where the user goes after a sign-in: a tab, and a screen above it. */
export type SkipProcess = { tab: string; nextScreen?: RouteName; params?: Record<string, unknown> };
