import type { NavigatorScreenParams } from '@react-navigation/native';

export type TabRoutes = {
  /** Links "home/…" bring their last word as this parameter; the tab does not read it. */
  NewCarTab: { initialSubTab?: string } | undefined;
  CarManageTab: undefined;
  DrivingAgentTab: undefined;
  GNBTab: undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Splash: undefined;
      Gallery: { page?: string } | undefined;
      MainBottomTab: NavigatorScreenParams<TabRoutes> | undefined;
    }
  }
}
