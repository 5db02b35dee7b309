import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { lazy } from 'react';
import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { OwnHeaderGroup, Routes } from '@/core/navigation';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { useKVTheme } from '@/design-system/theme';
import { system } from '@/platform/system';
import { BottomTabNavigationContainer } from './BottomTabNavigationContainer';
import type { Screen } from './lazyScreen';
import { ScreenGuard } from './ScreenGuard';
import { SplashScreen } from './SplashScreen';
import { routesOf, screenName, screenOf, screenRegistry, screenRows } from './screenRegistry';
import { screenTable } from './screenTable';
import { useDeeplinkRouter } from './useDeeplinkRouter';

/** The component gallery; not in releases. */
const Gallery = process.env.EXPO_PUBLIC_TESTING === '1' ? lazy(() => import('./gallery/GalleryScreen')) : undefined;
const isGalleryAddress = () => Gallery && typeof location !== 'undefined' && location.pathname === '/gallery';

const RootModalStack = createNativeStackNavigator<Routes>();

const BARE_OPTIONS = { ...HEADER_NONE_OPTION, animation: 'none' } as const;

/** `screenRegistry`, typed so that the code below can also look for an `OwnHeaderGroup`, which it does not have. */
const screensByGroup: Partial<Record<string, Record<string, Screen>>> = screenRegistry;

/** The screens that have the stack's header, unless their options hide it: all but those of an `OwnHeaderGroup`. */
const screensWithHeader = screenRows.flatMap(([name, { group, options }]) => {
  const component = group ? screensByGroup[group]?.[screenName(name)] : screenOf(name);
  return component ? [{ name, options, component }] : [];
});

/** Returns the function that draws a group of screens which have headers of their own. */
const renderGroup = (group: OwnHeaderGroup) => {
  const rows = routesOf(group).map((name) => ({
    name,
    options: screenTable[name].options,
    component: screenOf(name),
  }));
  return () => (
    <RootModalStack.Group screenOptions={HEADER_NONE_OPTION}>
      {rows.map((row) => (
        <RootModalStack.Screen key={row.name} {...row} />
      ))}
    </RootModalStack.Group>
  );
};

const renderCurationGroup = renderGroup('curation');
const renderPaymentGroup = renderGroup('payment');
const renderSpecialGroup = renderGroup('special');
const renderCarGroup = renderGroup('car');
const renderBookmarkGroup = renderGroup('bookmark');
const renderInstantDeliveryGroup = renderGroup('instantDelivery');
const renderDrivingAgentGroup = renderGroup('drivingAgent');
const renderNewCarPurchaseGroup = renderGroup('newCarPurchase');
const renderEtcGroup = renderGroup('commonWeb');

export function RootStackNavigationContainer() {
  useDeeplinkRouter();
  const { white } = useKVTheme();
  return (
    <RootModalStack.Navigator
      initialRouteName={isGalleryAddress() ? 'Gallery' : 'Splash'}
      screenOptions={{
        header: (props) => <KVNavigationHeader {...props} />,
        animation: system.os === 'ios' ? 'default' : 'none',
        // From iOS 26 on, a swipe to the right anywhere on a screen would close it: also a finger that moves a map, turns a
        // car or winds an episode forward.
        fullScreenGestureEnabled: false,
        // The background while a screen's code is still loading.
        contentStyle: { backgroundColor: white },
      }}
      screenLayout={({ children }) => <ScreenGuard>{children}</ScreenGuard>}
    >
      <RootModalStack.Screen name="Splash" component={SplashScreen} options={BARE_OPTIONS} />
      <RootModalStack.Screen name="MainBottomTab" component={BottomTabNavigationContainer} options={BARE_OPTIONS} />
      {Gallery && <RootModalStack.Screen name="Gallery" component={Gallery} options={BARE_OPTIONS} />}
      {screensWithHeader.map((row) => (
        <RootModalStack.Screen key={row.name} {...row} />
      ))}
      {renderCurationGroup()}
      {renderPaymentGroup()}
      {renderSpecialGroup()}
      {renderCarGroup()}
      {renderBookmarkGroup()}
      {renderInstantDeliveryGroup()}
      {renderDrivingAgentGroup()}
      {renderNewCarPurchaseGroup()}
      {renderEtcGroup()}
    </RootModalStack.Navigator>
  );
}
