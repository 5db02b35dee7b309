import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { NativeStackNavigationOptions, NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

/** Every route with its parameters: each feature adds its own to the library's global list. */
export type Routes = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] };
export type RouteName = keyof Routes;
export type ScreenProps<Name extends RouteName> = NativeStackScreenProps<Routes, Name>;

/** The 13 groups that screens are registered in, and the nine that features add as a whole. */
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
export type OwnGroup =
  | 'curation'
  | 'payment'
  | 'special'
  | 'car'
  | 'bookmark'
  | 'instantDelivery'
  | 'drivingAgent'
  | 'newCarPurchase'
  | 'commonWeb';

/** A route's row. */
export type ScreenRow<Name extends RouteName> = {
  group?: ScreenGroup | OwnGroup;
  options?: NativeStackNavigationOptions;
  /** Parameters without which there is nothing to show: links and pages may leave out any. */
  needs?: readonly (keyof NonNullable<Routes[Name]> & string)[];
  /** Needed ones that count or name a record by its number: a link may bring any word in their place. */
  needsNumbers?: readonly (keyof NonNullable<Routes[Name]> & string)[];
  // biome-ignore lint/suspicious/noExplicitAny: a screen without parameters may leave its properties out
  load: () => Promise<{ default: ComponentType<ScreenProps<Name>> | ComponentType<any> }>;
};
export type Screens<Name extends RouteName> = { [One in Name]: ScreenRow<One> };

/** The mounted navigator, for code outside screens. */
export const navigator = createNavigationContainerRef<Routes>();

type Params<Name extends RouteName> = undefined extends Routes[Name] ? [params?: Routes[Name]] : [params: Routes[Name]];

/** Links bring numbers as text, and parameters in any order. */
const asText = (params: object = {}) =>
  JSON.stringify(
    Object.entries(params)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, typeof value === 'number' ? String(value) : value])
      .sort(([one], [other]) => (String(one) < String(other) ? -1 : 1)),
  );

/** Whether the screen lies on top; one with tabs of its own counts by its own name. */
export const isShown = (name: string, params?: object) => {
  const top = navigator.getRootState()?.routes.at(-1);
  return top?.name === name && asText(top.params) === asText(params);
};

/** Milliseconds in which a second tap still falls on what the first one has left. */
const DOUBLE_TAP = 1000;
let lastPush = 0;

/** Opens a screen above the shown one. The second tap of two quick ones, which asks for the same screen, opens none. */
export function push<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (!navigator.isReady() || (Date.now() - lastPush < DOUBLE_TAP && isShown(name, params))) return;
  lastPush = Date.now();
  navigator.dispatch(StackActions.push(name, params));
}

/** Goes back to the screen if it is open below, else opens it. `merge` keeps the parameters that it has. */
export function returnTo<Name extends RouteName>(name: Name, params?: Routes[Name], { merge = false } = {}) {
  // biome-ignore lint/plugin: the one place that may
  if (navigator.isReady()) navigator.dispatch(CommonActions.navigate(name, params, { merge, pop: true }));
}

export const goBack = () => {
  if (navigator.isReady() && navigator.canGoBack()) navigator.goBack();
};

/** Closes so many screens at once. The first one of all stays. */
export const closeScreens = (count: number) => {
  if (navigator.isReady()) navigator.dispatch(StackActions.pop(count));
};

/** Back to the tabs, as they were left. */
export const closeAllScreens = () => closeScreens(Number.POSITIVE_INFINITY);

/** Where a sign-in leads when it has succeeded: a tab and a screen above it. */
export type SkipProcess = { tab: string; nextScreen?: RouteName; params?: Record<string, unknown> };
