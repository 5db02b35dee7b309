import type { NavigatorScreenParams } from '@react-navigation/native';

export type TabRoutes = {
  NewCarTab: Record<string, unknown> | undefined;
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
