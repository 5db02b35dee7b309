import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { BOTTOM_TAB_BASIC_OPTION } from '@/core/constants/navigation';
import { AfterPaint } from '@/design-system/AfterPaint';
import { useKVTheme } from '@/design-system/theme';
import { CarManageTabScreen } from '@/features/car-manage/CarManageTabScreen';
import { GNBListScreen } from '@/features/menu/tab/GNBListScreen';
import { NewCarPurchaseMain } from '@/features/new-car-catalogue/public';
import { updateBootState } from '@/gates/links/deeplink';
import { type BottomTabItem, KVBottomTabBar } from './KVBottomTabBar';
import { lazyScreen } from './lazyScreen';
import type { TabRoutes } from './routes';
import { ScreenGuard } from './ScreenGuard';

const Tab = createBottomTabNavigator<TabRoutes>();

const TABS: BottomTabItem[] = [
  {
    name: 'NewCarTab',
    component: NewCarPurchaseMain,
    labelText: '신차구매',
    defaultIcon: 'icon-new-car-gnb-24',
    activeIcon: 'icon-new-car-gnb-filled-24',
  },
  {
    name: 'CarManageTab',
    component: CarManageTabScreen,
    labelText: '내차관리',
    defaultIcon: 'icon-car-manage-gnb-24',
    activeIcon: 'icon-car-manage-gnb-filled-24',
  },
  {
    name: 'DrivingAgentTab',
    component: lazyScreen(() => import('@/features/chauffeur/map/DrivingAgentMainScreen')),
    labelText: '대리호출',
    defaultIcon: 'icon-driving-agent-gnb-24',
    activeIcon: 'icon-driving-agent-gnb-filled-24',
  },
  {
    name: 'GNBTab',
    component: GNBListScreen,
    labelText: '더보기',
    defaultIcon: 'icon-menu-gnb-24',
    activeIcon: 'icon-menu-gnb-filled-24',
  },
];

/** The four tabs. Links that arrive earlier wait until the tabs are shown. */
export function BottomTabNavigationContainer() {
  const { black, white } = useKVTheme();
  useEffect(updateBootState, []);
  return (
    <Tab.Navigator
      initialRouteName="NewCarTab"
      // React Native for iOS deletes the views of a tab that is only hidden: the chauffeur's map would load again at each
      // return to its tab. Those of a detached tab stay as they are.
      detachInactiveScreens={Platform.OS === 'ios'}
      screenOptions={BOTTOM_TAB_BASIC_OPTION}
      screenLayout={({ children }) => (
        <ScreenGuard>
          <AfterPaint>{children}</AfterPaint>
        </ScreenGuard>
      )}
      tabBar={(props) => <KVBottomTabBar {...props} tabBarItemList={TABS} />}
    >
      {TABS.map(({ name, component }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          // The page's own ground, which shows until the page is drawn.
          options={{ sceneStyle: { backgroundColor: name === 'NewCarTab' ? black : white } }}
        />
      ))}
    </Tab.Navigator>
  );
}
