import type { OwnHeaderGroup, RouteName, ScreenGroup, ScreenRow } from '@/core/navigation';
import { lazyScreen, type Screen } from './lazyScreen';
import { NotFoundPage } from './ScreenGuard';
import { type FeatureRoute, screenTable } from './screenTable';

export const screenRows = Object.entries(screenTable) as [FeatureRoute, ScreenRow<FeatureRoute>][];

/** A group's routes, in the order of the table. */
export const routesOf = (group: ScreenGroup | OwnHeaderGroup) =>
  screenRows.filter(([, row]) => row.group === group).map(([name]) => name);

type ScreenInput = { route?: { params?: Record<string, unknown> } };
const isPresent = (value: unknown) => value !== undefined;
const isNumber = (value: unknown) => isPresent(value) && `${value}`.trim() !== '' && !Number.isNaN(Number(value));

/** The route's screen. If a parameter that the screen needs is missing or unusable, `NotFoundPage` takes its place. */
export function screenOf(route: FeatureRoute): Screen {
  const { load } = screenTable[route];
  const { needs = [], needsNumbers = [] } = screenTable[route] as { needs?: string[]; needsNumbers?: string[] };
  const Content = lazyScreen(load as () => Promise<{ default: Screen }>);
  return (props: ScreenInput) => {
    const params = props.route?.params ?? {};
    const isComplete =
      needs.every((name) => isPresent(params[name])) &&
      needsNumbers.every((name) => isNumber(params[name])) &&
      // NaN in an optional parameter: a link had a word in place of the number.
      !Object.values(params).some(Number.isNaN);
    return isComplete ? <Content {...props} /> : <NotFoundPage />;
  };
}

/** The name of the route's screen: the route's name with "Screen" at its end. */
export const screenName = (route: RouteName) => (route.endsWith('Screen') ? route : `${route}Screen`);

const inGroup = (group: ScreenGroup): Record<string, Screen> =>
  Object.fromEntries(routesOf(group).map((route) => [screenName(route), screenOf(route)]));

/** The screens of each `ScreenGroup`, by name: `screenRegistry.gnb.GNBSettingScreen`. */
export const screenRegistry: Record<ScreenGroup, Record<string, Screen>> = {
  carManage: inGroup('carManage'),
  carRegist: inGroup('carRegist'),
  gnb: inGroup('gnb'),
  home: inGroup('home'),
  newCar: inGroup('newCar'),
  login: inGroup('login'),
  vehicleInspect: inGroup('vehicleInspect'),
  etc: inGroup('etc'),
  searchNearbyService: inGroup('searchNearbyService'),
  customerCenter: inGroup('customerCenter'),
  contents: inGroup('contents'),
  carExhibition: inGroup('carExhibition'),
  insurance: inGroup('insurance'),
};
