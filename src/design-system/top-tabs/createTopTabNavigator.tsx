import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type TabActionHelpers,
  TabActions,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { ReactNode } from 'react';
import type { TabPosition } from '../TopTabIndicator';
import { SwipePages } from './SwipePages';

type State = TabNavigationState<ParamListBase>;
type Options = Record<string, never>;
export type TopTabNavigation<Tabs extends ParamListBase> = NavigationProp<Tabs> & TabActionHelpers<Tabs>;
export type TopTabBarProps = {
  state: State;
  navigation: TopTabNavigation<ParamListBase>;
  position: TabPosition;
};
type Props = DefaultNavigatorOptions<ParamListBase, undefined, State, Options, Options, unknown> & {
  tabBar: (props: TopTabBarProps) => ReactNode;
};

function TopTabNavigator({ tabBar, ...rest }: Props) {
  const { state, navigation, descriptors, NavigationContent } = useNavigationBuilder<
    State,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    Options,
    Options
  >(TabRouter, { ...rest, backBehavior: 'none' });
  const turnTo = (index: number) => {
    const name = state.routeNames[index];
    if (name) navigation.dispatch({ ...TabActions.jumpTo(name), target: state.key });
  };
  return (
    <NavigationContent>
      <SwipePages
        count={state.routes.length}
        index={state.index}
        onIndexChange={turnTo}
        renderTabs={(position) => tabBar({ state, navigation: navigation as never, position })}
        renderPage={(index) => descriptors[state.routes[index]?.key ?? '']?.render()}
      />
    </NavigationContent>
  );
}

/** Tabs at the top of a screen, to press or to swipe; each is a route. The back key leaves the whole screen. */
export const createTopTabNavigator = <Tabs extends ParamListBase>() =>
  createNavigatorFactory(TopTabNavigator)() as unknown as TypedNavigator<{
    ParamList: Tabs;
    NavigatorID: undefined;
    State: TabNavigationState<Tabs>;
    ScreenOptions: Options;
    EventMap: Options;
    NavigationList: { [Name in keyof Tabs]: TopTabNavigation<Tabs> };
    Navigator: typeof TopTabNavigator;
  }>;
