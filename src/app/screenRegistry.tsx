import type { OwnGroup, RouteName, ScreenGroup, ScreenRow } from '@/core/navigation';
import { lazyScreen, type Screen } from './lazyScreen';
import { NothingToShow } from './ScreenGuard';
import { type FeatureRoute, screenTable } from './screenTable';

export const screenRows = Object.entries(screenTable) as [FeatureRoute, ScreenRow<FeatureRoute>][];

/** A group's routes, in the order of the table. */
export const routesOf = (group: ScreenGroup | OwnGroup) =>
  screenRows.filter(([, row]) => row.group === group).map(([name]) => name);

type Given = { route?: { params?: Record<string, unknown> } };
const isThere = (value: unknown) => value !== undefined;
const isNumber = (value: unknown) => isThere(value) && `${value}`.trim() !== '' && !Number.isNaN(Number(value));

/** The route's screen. If a parameter that the screen needs is missing or unusable, `NothingToShow` takes its place. */
export function screenOf(route: FeatureRoute): Screen {
  const { load } = screenTable[route];
  const { needs = [], needsNumbers = [] } = screenTable[route] as { needs?: string[]; needsNumbers?: string[] };
  const Content = lazyScreen(load as () => Promise<{ default: Screen }>);
  return (props: Given) => {
    const given = props.route?.params ?? {};
    const isComplete =
      needs.every((name) => isThere(given[name])) &&
      needsNumbers.every((name) => isNumber(given[name])) &&
      // NaN in an optional parameter: a link had a word in place of the number.
      !Object.values(given).some(Number.isNaN);
    return isComplete ? <Content {...props} /> : <NothingToShow />;
  };
}

/** The name of the route's screen: both are the same if the route's name ends in "Screen" itself. */
export const screenName = (route: RouteName) => (route.endsWith('Screen') ? route : `${route}Screen`);

const inGroup = (group: ScreenGroup): Record<string, Screen> =>
  Object.fromEntries(routesOf(group).map((route) => [screenName(route), screenOf(route)]));

/** The screens by group and name, from the features' tables. */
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
