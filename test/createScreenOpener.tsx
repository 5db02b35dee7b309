import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderAsync } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { queryClient } from '@/api/queryClient';
import { navigator, openRoutes, type RouteName, type Routes, type ScreenRow } from '@/core/navigation';
import type { AccountName } from '../backend/worlds';
import { waitForQueries } from './waitForQueries';
import { world } from './world';

type Options = {
  /** The signed-in account; none by default. */
  as?: AccountName;
};
type Params<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name], options?: Options]
  : [params: Routes[Name], options?: Options];

/** The names of the open screens, from the tabs up to the one on top. */
export const routeNames = () => openRoutes().map(({ name }) => name);

const Blank = () => null;

/**
 * A route whose screen is the test's own component: `createScreenOpener({ GNBMyCarList: screenWith(MyComponent) })`.
 */
// biome-ignore lint/suspicious/noExplicitAny: the component may leave out the screen's properties
export const screenWith = (component: ComponentType<any>) => ({ load: async () => ({ default: component }) });

/**
 * Returns a function that opens these screens in the app's own navigator, with their headers, the query cache, sheets
 * and dialogs. The tabs and all other screens are empty, so that a test covers only its own feature.
 */
export function createScreenOpener<Name extends RouteName>(
  screens: { [Route in Name]: ScreenRow<Route> },
  defaultOptions: Options = {},
) {
  // The paths are in variables because jest treats `require('…')` as an import: each test would depend on all screens.
  const [tablePath, appPath] = ['@/app/screenTable', '@/app/KVNavigationContainer'];
  jest.doMock(tablePath, () => {
    const rows = Object.entries<ScreenRow<RouteName>>(jest.requireActual(tablePath).screenTable);
    const emptyScreens = rows.map(([name, row]) => [name, { ...row, ...screenWith(Blank) }]);
    return { screenTable: { ...Object.fromEntries(emptyScreens), ...screens } };
  });
  jest.doMock('@/app/SplashScreen', () => ({ SplashScreen: Blank }));
  jest.doMock('@/app/BottomTabNavigationContainer', () => ({ BottomTabNavigationContainer: Blank }));
  const { KVNavigationContainer } = require(appPath);
  // Compiled here, the screens take none of the first test's time: on a new and busy machine that would be most of it.
  for (const name of Object.keys(screens) as Name[]) void screens[name].load();

  return async <Route extends Name>(name: Route, ...[params, { as } = defaultOptions]: Params<Route>) => {
    if (as) await world.signIn(as);
    const view = await renderAsync(
      <QueryClientProvider client={queryClient}>
        <KVNavigationContainer />
      </QueryClientProvider>,
    );
    await act(async () => {
      navigator.reset({ index: 1, routes: [{ name: 'MainBottomTab' }, { name, params }] } as never);
      await screens[name].load();
    });
    return view;
  };
}

afterEach(async () => {
  jest.useRealTimers();
  await world.release();
  await waitForQueries();
});
