import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVPressable } from '@/design-system/KVPressable';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { isLive, useDrivingAgentSSEInstance } from '@/features/chauffeur/public';
import { useMyCar } from '@/features/my-car/public';
import { lifecycle } from '@/platform/lifecycle';
import { store } from '@/platform/store';
import { DrivingAgentBottomTabIcon, KVBottomTabIcon } from './KVBottomTabIcon';
import { LAST_TAB_KEY } from './lastTab';
import type { TabRoutes } from './routes';

export type BottomTabItem = {
  name: keyof TabRoutes;
  component: React.ComponentType;
  labelText: string;
  defaultIcon: IconKey;
  activeIcon: IconKey;
};

/** The analytics event of each tab. The chauffeur tab has no event of its own and sends that of the contents. */
function useTabEvents(): Record<string, () => void> {
  const { sendEvent } = useAnalytics();
  const { mainCar } = useMyCar();
  const carParams = { mixpanel: { eventParams: { car_registration: mainCar ? 'Y' : 'N' } } };
  return {
    NewCarTab: () => sendEvent('BOTTOM_TAB_NEW_CAR_CLICK', carParams),
    CarManageTab: () => sendEvent('BOTTOM_TAB_CAR_MANAGE_CLICK', carParams),
    DrivingAgentTab: () => sendEvent('BOTTOM_TAB_CONTENTS_CLICK'),
    GNBTab: () => sendEvent('BOTTOM_TAB_GNB_CLICK'),
  };
}

/** Stores the shown tab when the app goes to the background. The next start opens it. */
function useStoreLastTab(name = '') {
  const currentTab = useRef(name);
  currentTab.current = name;
  useEffect(
    () =>
      lifecycle.on((state) => {
        if (state !== 'active') store.plain.set(LAST_TAB_KEY, currentTab.current).catch(() => {});
      }),
    [],
  );
}

export function KVBottomTabBar(props: BottomTabBarProps & { tabBarItemList: BottomTabItem[] }) {
  const { state, navigation, tabBarItemList } = props;
  const { bottom } = useSafeAreaInsets();
  const { white, gray100, bottomTabBarHeight, adjustScale } = useResponsiveStyle();
  const { callData } = useDrivingAgentSSEInstance();
  const tabEvents = useTabEvents();
  useStoreLastTab(state.routes[state.index]?.name);

  const openTab = (key: string, name: string, focused: boolean) => {
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (focused || defaultPrevented) return;
    tabEvents[name]?.();
    navigation.navigate(name);
  };

  return (
    <View
      accessibilityRole="tablist"
      style={{
        flexDirection: 'row',
        height: bottomTabBarHeight + bottom,
        paddingBottom: bottom,
        backgroundColor: white,
        borderTopWidth: adjustScale(1),
        borderTopColor: gray100,
      }}
    >
      {state.routes.map(({ key, name }, index) => {
        const item = tabBarItemList[index];
        if (!item) return null;
        const { labelText, activeIcon, defaultIcon } = item;
        const isUsingDrivingAgent = name === 'DrivingAgentTab' && isLive(callData?.call?.status);
        const icon = { labelText, activeIcon, defaultIcon, focused: index === state.index };
        return (
          <KVPressable
            key={key}
            accessibilityRole="tab"
            aria-selected={icon.focused}
            accessibilityLabel={isUsingDrivingAgent ? `${labelText}, 이용중` : labelText}
            onPress={() => openTab(key, name, icon.focused)}
            style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}
          >
            {name === 'DrivingAgentTab' ? (
              <DrivingAgentBottomTabIcon {...icon} isUsingDrivingAgent={isUsingDrivingAgent} />
            ) : (
              <KVBottomTabIcon {...icon} />
            )}
          </KVPressable>
        );
      })}
    </View>
  );
}
